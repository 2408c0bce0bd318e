/*
 * Multiplies groups of places by the ways in which what they show can go, and gives one flat list
 * of named cases. A place that stands in several groups meets the ways of each. Some ways are
 * built here for the game or the club that their places show.
 */
import * as places from './places';
import type { Place } from './places';
import * as ways from './ways';
import type { Way, Ways } from './ways';

/** A place, and a way in which what it shows goes. */
export interface Pair {
  readonly name: string;
  readonly place: Place;
  readonly go: Way;
}

/**
 * Two places and three ways give six pairs, the first place's three in front.
 */
const cross = (stops: readonly Place[], each: Ways): readonly Pair[] =>
  stops.flatMap(place => Object.entries(each).map(([way, go]) => ({ name: `${place.name} | ${way}`, place, go })));

const { kGame, kOtherClub } = places;
/**
 * Dialogs drop out, so `ofFeature` and `ofAll` never meet them.
 */
const screensAlone = [
  ...places.ofGame,
  ...places.ofPlayer,
  ...places.ofClub,
  ...places.ofOtherClub,
  ...places.ofEvent,
  ...places.ofSeason,
  ...places.ofGoods,
  ...places.ofSales,
].filter(({ isDialog }) => !isDialog);

export const pairs: readonly Pair[] = [
  ...cross([...places.ofGame, ...places.ofPlayer], ways.ofPlayer()),
  ...cross(places.ofAmina, ways.ofPlayer('Amina')),
  ...cross(places.ofGame, ways.ofGame(kGame)),
  ...cross(places.ofClub, ways.ofClub),
  ...cross(places.ofLeader, ways.ofLeader),
  ...cross(places.ofOtherClub, ways.ofOtherClub(kOtherClub)),
  ...cross(places.ofEvent, ways.ofEvent),
  ...cross(places.ofSeason, { ...ways.ofSeason, ...ways.ofEvent }),
  ...cross(places.ofCollection, ways.ofCollection),
  ...cross(places.ofGoods, ways.ofGoods),
  ...cross(places.ofSales, ways.ofSales),
  ...cross(places.ofAccount, ways.ofAccount),
  ...cross(screensAlone, ways.ofFeature),
  ...cross([...screensAlone, ...places.others], ways.ofAll),
];
