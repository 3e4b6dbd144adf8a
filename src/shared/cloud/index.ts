/** The account's keys and its traffic with the cloud. `ready()` once before anything here is used. */
export { type Bytes, b64, b64url, hex, unb64, unb64url } from './bytes.ts';
export { Client, type ClientOptions } from './client.ts';
export { type AccountKeys, account, codeFromSeed, newSeed, seedFromCode, symbolsOf } from './keys.ts';
export { primitives, ready } from './primitives.ts';
export { workerSealer } from './seal.ts';
