/** The page host: holds the one account and answers the screens. */
export { startHost } from './host.ts';
