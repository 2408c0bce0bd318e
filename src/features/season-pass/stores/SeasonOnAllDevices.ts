/*
 * Copies four fields of the store into a plain object and writes such a blob back, with undefined
 * going out as null and coming back as undefined.
 */
import { action } from 'mobx';

interface Store {
  ftueSeen: boolean;
  vipPurchasedAtEarliestFreeClaimableLevel: number | undefined;
  lastSeasonStartedId: number | undefined;
  lastSeasonTimestamp: number;
}

/** What the player has seen of the seasons is the same on every device. */
export class SeasonOnAllDevices {
  constructor(private readonly store: Store) {}

  readonly buildLocalData = () => {
    const { ftueSeen, lastSeasonStartedId, lastSeasonTimestamp, vipPurchasedAtEarliestFreeClaimableLevel } = this.store;
    return {
      ftueSeen,
      vipPurchasedAtEarliestFreeClaimableLevel: vipPurchasedAtEarliestFreeClaimableLevel ?? null,
      lastSeasonStartedId: lastSeasonStartedId ?? null,
      lastSeasonTimestamp,
    };
  };

  /** The season that was seen last wins. */
  readonly mergeStorageBlobWithLocal = action((blob: Partial<ReturnType<this['buildLocalData']>>): void => {
    const { ftueSeen = false, lastSeasonStartedId, lastSeasonTimestamp = 0 } = blob;
    this.store.ftueSeen = ftueSeen;
    this.store.vipPurchasedAtEarliestFreeClaimableLevel = blob.vipPurchasedAtEarliestFreeClaimableLevel ?? undefined;
    // An equal timestamp keeps the local season: with 500 here, a blob with 500 or with none (0)
    // ends at this line, while 600 replaces id and timestamp together, so the two stay a pair.
    if (lastSeasonTimestamp <= this.store.lastSeasonTimestamp) return;
    this.store.lastSeasonStartedId = lastSeasonStartedId ?? undefined;
    this.store.lastSeasonTimestamp = lastSeasonTimestamp;
  });
}
