import { FACES } from './emoticon-faces.ts';
import { NATURE } from './emoticon-nature.ts';
import { OBJECTS } from './emoticon-objects.ts';

/** Every emoticon's drawing by its main code. */
export const DRAWINGS = { ...FACES, ...NATURE, ...OBJECTS };
