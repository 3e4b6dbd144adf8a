/** A text whose form was checked by the reader that made it. */
type Brand<T, Name extends string> = T & { readonly [brand in `__${Name}`]: true };

/** 64 lower-case hex digits: the Ed25519 public key of an account. */
export type AccountId = Brand<string, 'account'>;
/** An X25519 public key in standard base64, 44 characters. */
export type BoxKey = Brand<string, 'box'>;
/** A group's id, 1 to 40 characters of `0-9a-zA-Z_-`. */
export type Gid = Brand<string, 'gid'>;
/** 32 lower-case hex digits: a sealed file in the cloud. */
export type MediaId = Brand<string, 'media'>;
/** The key of a conversation: "c:" and an account id, or "g:" and a group id. */
export type Route = Brand<string, 'route'>;

/**
 * A message's id. It comes from whoever wrote the message and may be any text of up to 64 characters:
 * never put it into markup or a selector unescaped, never use it as a key of a plain object.
 */
export type Mid = string;
