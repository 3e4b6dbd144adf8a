/** The account's keys and its traffic with the cloud. `ready()` once before anything here is used. */
export { type Bytes, b64, b64url, fromUtf8, hex, unb64, unb64url, unhex, utf8 } from './bytes.ts';
export { Client, type ClientOptions, type RequestOptions } from './client.ts';
export { CloudError } from './errors.ts';
export { type AccountKeys, account, codeFromSeed, LETTERS, newSeed, seedFromCode } from './keys.ts';
export { primitives, ready, sha256hex } from './primitives.ts';
export { type Sealer, workerSealer } from './seal.ts';
