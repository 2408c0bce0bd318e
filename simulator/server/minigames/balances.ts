/*
 * Reads and changes what a player has gathered for the minigames: points in meters, and the flips
 * that full meters turn into. Both live in challenge records, the meters together in the record of
 * kResourceEvent and the flips in the record of each event. addPoints carries points over from the
 * one to the other. isNewKey keeps its own memory of what was booked, apart from these records.
 */
import { allChallenges, changeRecord, standingOf } from '../challenges/challenges';
import type { Challenge } from '../challenges/plannedChallenges';
import type { Player } from '../players';
import { memory } from '../service';
import { kFlipsPerMeter, kMeterSize, kResourceEvent, minigames } from './plannedMinigames';

type Amounts = Readonly<Record<string, number>>;
interface Fields {
  readonly minigame_inventory_doobers?: Amounts;
  readonly minigame_inventory_resources?: Amounts;
}

export const minigameChallenge = (id: number): Challenge => allChallenges().find(challenge => challenge.id === id)!;
const fieldsOf = (player: Player, id: number): Fields => standingOf(minigameChallenge(id), player).more ?? {};

/**
 * The id has to be one of the planned minigames: flipsOf and setFlips read a field of the result
 * at once.
 */
const eventOf = (id: number) => minigames.find(event => event.id === id)!;

/**
 * A meter that was never filled has no entry and counts as 0.
 */
export const pointsOf = (player: Player, dooberId: string): number =>
  fieldsOf(player, kResourceEvent).minigame_inventory_doobers?.[dooberId] ?? 0;
export const flipsOf = (player: Player, eventId: number): number =>
  fieldsOf(player, eventId).minigame_inventory_resources?.[eventOf(eventId).flips] ?? 0;

/**
 * All meters share one field, so the others are written back along with the changed one; without
 * them they would be missing from the new value.
 */
export function setPoints(player: Player, dooberId: string, points: number): void {
  const { minigame_inventory_doobers: others } = fieldsOf(player, kResourceEvent);
  changeRecord(player, minigameChallenge(kResourceEvent), {
    minigame_inventory_doobers: { ...others, [dooberId]: points },
  });
}
export const setFlips = (player: Player, eventId: number, flips: number): void =>
  changeRecord(player, minigameChallenge(eventId), {
    minigame_inventory_resources: { [eventOf(eventId).flips]: flips },
  });

/** Full meters become flips. */
export function addPoints(player: Player, dooberId: string, added: number): void {
  // Points left from earlier count towards the next fill. A total of two meters and 3 points gives
  // two fills and leaves 3 in the meter.
  const total = pointsOf(player, dooberId) + added;
  const fills = Math.floor(total / kMeterSize);
  setPoints(player, dooberId, total % kMeterSize);
  if (fills === 0) return;
  // Each event with stages that is fed by this meter gets the full number of flips; they are not
  // divided among the events.
  for (const { hasStages, id, points } of minigames) {
    if (points === dooberId && hasStages !== false) setFlips(player, id, flipsOf(player, id) + fills * kFlipsPerMeter);
  }
}

/** Keys of what was booked, by player. */
const booked = memory(() => new Map<number, Set<string>>());

/** Whether this is the first time. */
export function isNewKey(player: Player, key: string): boolean {
  // Asking also books the key, so a second call with the same key gives false. Call it once for
  // each thing that is given.
  const keys = booked.now.get(player.id) ?? new Set();
  const isNew = !keys.has(key);
  booked.now.set(player.id, keys.add(key));
  return isNew;
}

/** No meter holds anything, and what was given once can be given again. */
export function forgetPoints(player: Player): void {
  // The flips that came from earlier fills stay, as they are in the records of the events.
  booked.now.delete(player.id);
  changeRecord(player, minigameChallenge(kResourceEvent), { minigame_inventory_doobers: {} });
}

/** What the app is told after a change. */
export const balancesOf = (player: Player, dooberIds: readonly string[]) => ({
  doobers: Object.fromEntries(dooberIds.map(id => [id, pointsOf(player, id)])),
  resources: Object.fromEntries(
    minigames.flatMap(({ id, points }) => (dooberIds.includes(points) ? [[id, flipsOf(player, id)]] : [])),
  ),
});
