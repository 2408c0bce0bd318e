import type { CommsChannelEntryModel } from '../models/CommsChannelEntryModel';

/** Identifies a promotion's page in the carousel. A feature can have several at a time. */
export function pageIdOf(
  { featureId }: CommsChannelEntryModel,
  place: number,
  all: readonly CommsChannelEntryModel[],
): string {
  const isFirst = all.findIndex(other => other.featureId === featureId) === place;
  return isFirst ? featureId : `${featureId} ${place}`;
}
