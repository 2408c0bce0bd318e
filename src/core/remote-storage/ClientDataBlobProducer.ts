import type { Json } from '../model/mapping';

/**
 * A store that keeps a part of its state with the player, on every device. Its token stands in `kRemoteStorageKeys`;
 * the rest is done by `RemoteStorageStore`.
 */
export interface ClientDataBlobProducer {
  readonly name: string;
  /** The state to keep, as plain data. It is read as a computed value: a change of what it reads is saved. */
  buildLocalData(): object;
  /**
   * Takes over what another device has saved. Changes that only this device has made are in it already, field by
   * field; where both have changed a field it holds the other one's value, and the store decides.
   */
  mergeStorageBlobWithLocal(part: Json): unknown;
}

export const isClientDataBlobProducer = (value: unknown): value is ClientDataBlobProducer => {
  const { name, buildLocalData, mergeStorageBlobWithLocal } = Object(value) as Partial<ClientDataBlobProducer>;
  return Boolean(name) && typeof buildLocalData === 'function' && typeof mergeStorageBlobWithLocal === 'function';
};
