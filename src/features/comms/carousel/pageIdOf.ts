import type { CommsChannelEntryModel } from '../models/CommsChannelEntryModel';

/** By which the carousel knows a promotion's page. A feature can have several at a time. */
export function pageIdOf(
  { featureId }: CommsChannelEntryModel,
  place: number,
  all: readonly CommsChannelEntryModel[],
): string {
  const isFirst = all.findIndex(other => other.featureId === featureId) === place;
  return isFirst ? featureId : `${featureId} ${place}`;
}
