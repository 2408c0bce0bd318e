/*
 * Turns what happens to points into single analytics records: tiles received, points earned, the
 * meter moving and filling, the resource granted, and purchases and boosts. Each method maps its
 * arguments onto the named levels of a record and calls count once, keeping nothing between calls.
 * Numbers meant for a level become strings, while value stays a number. The event type picks the
 * counter only for meter taps and meter purchases; the other records go to fixed counters. Callers
 * decide when to count and in which order.
 */
import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { MinigameEventType } from '../models/minigameNames';
import type { TileDooberEarnings } from '../models/TileDooberEarnings';
import { getCounterEvents, getCounterEventsMinigame } from './counters';
import { MinigameEventsFeatureTaxonomy as words } from './words';

/** What a player pays for, and where. Nothing for what costs nothing. */
const buythrough = (source: string | undefined, coinCost: number | undefined): string | null =>
  source && coinCost ? `buythrough_${source}_${coinCost}` : null;

/** "12:1 15:2 ", by tile. */
const pointsByTile = (points: Readonly<Record<string, number>> = {}): string =>
  Object.entries(points)
    .toSorted(([a], [b]) => Number(a) - Number(b))
    .map(([tileId, count]) => `${tileId}:${count} `)
    .join('');

/** Points on tiles, the meter that they fill, and what a full one gives. */
export const dooberCounts = {
  // The parameter is klass because class is a reserved word; the record's key can still be class.
  trackReceiveTile: (phylum: string, klass: string, hasPoints: boolean, genus: string, attribute: string) =>
    count({
      counter: words.gameActions,
      kingdom: words.tile,
      phylum,
      class: klass,
      family: hasPoints ? words.dooberTile : '',
      genus,
      attribute,
    }),

  // With a second word, the amount and genus are left out: "a", "b", 3 gives phylum "a_b" and no 3
  // anywhere. Without one, the family is "3" and the genus goes through.
  trackReceiveDoobers: (
    first: string,
    second: string,
    klass: string,
    amount: number,
    genus: string,
    attribute: string,
  ) =>
    count({
      counter: words.doober,
      kingdom: words.earn,
      phylum: `${first}_${second}`,
      class: klass,
      family: second ? '' : String(amount),
      genus: second ? '' : genus,
      attribute,
    }),

  // Unlike trackReceiveDoobers, it keeps the genus even when there is a second word; only the
  // amount gives way.
  trackIncrementDoober: (
    first: string,
    second: string,
    klass: string,
    amount: number,
    genus: string,
    value: number,
    attribute: string,
  ) =>
    count({
      counter: words.doober,
      kingdom: words.meter,
      phylum: `${first}_${second}`,
      class: klass,
      family: second ? '' : String(amount),
      genus,
      value,
      attribute,
    }),

  // Source and cost count only together: "atux" and 50 give phylum "buythrough_atux_50", while a
  // missing source or a cost of 0 gives null.
  trackDooberFills: (
    family: string | undefined,
    klass: string,
    resourceAmount: number,
    value: number,
    attribute: string,
    source?: string,
    coinCost?: number,
  ) =>
    count({
      counter: words.doober,
      kingdom: words.fill,
      phylum: buythrough(source, coinCost),
      class: klass,
      family,
      genus: String(resourceAmount),
      value,
      attribute,
    }),

  // Packs a snapshot into three levels: 8 points before, 5 earned and a maximum of 10 end the
  // phylum with "db8 de5 dm10". Earned resources that are absent are written as 0.
  trackDooberMeterData: (earnings: TileDooberEarnings) => {
    const { pointsBefore, pointsEarned, pointsId, pointsMax, resourceId, resourcesBefore, resourcesEarned } = earnings;
    count({
      counter: words.doober,
      kingdom: words.meterData,
      phylum: `${pointsId} db${pointsBefore} de${pointsEarned} dm${pointsMax}`,
      class: `${resourceId} rb${resourcesBefore} re=${resourcesEarned ?? 0}`,
      family: pointsByTile(earnings.tileIdPoints),
    });
  },

  // The points required and the amount granted are neighbouring numbers, so the compiler won't
  // notice if a caller swaps them.
  trackResourceGranted: (
    resourceId: string,
    pointsRequired: number,
    resourceAmount: number,
    value: number,
    attribute: string,
    source?: string,
    coinCost?: number,
  ) =>
    count({
      counter: words.resource,
      kingdom: words.earn,
      phylum: buythrough(source, coinCost),
      class: resourceId,
      family: String(pointsRequired),
      genus: String(resourceAmount),
      value,
      attribute,
    }),

  // Both ways of opening share one class; only the genus tells a tap on the animation from one on
  // the meter.
  trackTapDooberMeter: (
    eventType: MinigameEventType,
    value: number,
    attribute: string,
    isFromAnimation: boolean,
    family: string,
  ) =>
    count({
      counter: getCounterEvents(eventType),
      kingdom: Taxonomy.click,
      phylum: Taxonomy.gameboard,
      class: words.dooberMeter,
      family,
      genus: isFromAnimation ? words.tapDooberAnimation : words.tapMeter,
      value,
      attribute,
    }),

  // Goes to the counter for play on the board, and the source is written as passed, without the
  // prefix and cost that buythrough adds.
  trackBuythrough: (
    eventType: MinigameEventType,
    source: string | undefined,
    pointsRequired: number,
    pointsMissing: number,
    value: number,
    attribute: string,
  ) =>
    count({
      counter: getCounterEventsMinigame(eventType),
      kingdom: words.purchase,
      phylum: words.doober_meter_buythrough,
      class: source,
      family: String(pointsRequired),
      genus: String(pointsMissing),
      value,
      attribute,
    }),

  // Shares counter and kingdom with trackIncrementDoober, but the phylum is the event type and the
  // points are written every time.
  trackDooberMeter: (
    eventType: MinigameEventType,
    klass: string,
    points: number,
    genus: string,
    value: number,
    attribute: string,
  ) =>
    count({
      counter: words.doober,
      kingdom: words.meter,
      phylum: eventType,
      class: klass,
      family: String(points),
      genus,
      value,
      attribute,
    }),

  // The kingdom comes from the caller, so one method serves several kinds of boost record; a boost
  // of 2 is sent as "2".
  trackDooberBoost: (
    kingdom: string,
    phylum: string,
    klass: string,
    family: string,
    boost: number,
    value: number,
    attribute: string,
  ) =>
    count({
      counter: words.dooberBoost,
      kingdom,
      phylum,
      class: klass,
      family,
      genus: String(boost),
      value,
      attribute,
    }),
};
