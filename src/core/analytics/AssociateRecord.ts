/** Ties something to the player or the device: an id of another service, an origin. */
export type AssociateRecord = {
  readonly attribute?: string;
  readonly class?: string;
  readonly family?: string;
  readonly genus?: string;
  readonly kingdom?: string;
  readonly phylum?: string;
  readonly playerId?: number;
  /** The id at a social network, where it is not the player's present one. */
  readonly overrideSnid?: string;
  readonly value1?: string;
  readonly value4?: string;
};

/** The same for what the server must not keep in the clear. It travels as it is, and is encrypted there. */
export type EncryptAssociateRecord = {
  readonly key: string;
  readonly kingdom: string;
  readonly value: string;
  /** The names of the fields to encrypt. */
  readonly encryptFields: readonly string[];
};
