/*
 * Decides what each newly drawn tile carries and answers with all of the player's tiles, or with
 * the reason why none could be rolled. After checking the feature, the resource event, the game
 * and the player, it leaves tiles with a record alone and rolls the others for each open event.
 * The rules come from the game's type and language, the chance from the rule and the throttling
 * multiplier. Results go to the store before the answer returns, misses included, so a later call
 * finds the tiles known.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import type { TileDooberRule } from '../models/dooberConfig';
import type { MinigameEvent } from '../models/MinigameEvent';
import type { MinigameEventsStore } from '../stores/MinigameEventsStore';
import { MinigameEventsTaxonomy } from '../taxonomy/MinigameEventsTaxonomy';
import { rollOf } from './rollOf';
import type { TileEventPoints, TilePoints } from './TilePoints';

/** A tile as the native board names it. */
export interface BoardTile {
  readonly id: number;
  /** A character code. */
  readonly letter: number;
}

/** Why no tile was given points. */
export const TileEventPointsResult = {
  NotEnabled: 'NotEnabled',
  NoResourceEvent: 'NoResourceEvent',
  GameNotFound: 'GameNotFound',
  PlayerNotFound: 'PlayerNotFound',
} as const;
export type TileEventPointsResult = keyof typeof TileEventPointsResult;

/** How a tile came by its points, for developers: guaranteed, or by which roll, and how many. */
interface RollNote {
  readonly i: number;
  readonly l: string;
  g?: 'T';
  r?: string;
  q?: number;
}

export interface RollResult {
  readonly gameId: number;
  /** All of the player's tiles in this game. */
  readonly tiles: TileEventPoints;
  readonly debug: Readonly<Record<string, RollNote>>;
}

/** Letters that many words have: players who are to get points for certain get them on these first. */
const preferredLetters = ['E', 'A', 'R', 'S', 'T'];
const kFallbackLanguage = 'en';

const letterOf = ({ letter }: BoardTile): string => String.fromCharCode(letter).toUpperCase();
const percent = (share: number): number => Math.round(100 * share);

/** Decides which tiles carry points, once a tile and event. */
export class TileRolls {
  constructor(
    private readonly store: MinigameEventsStore,
    private readonly tilePoints: TilePoints,
  ) {}

  roll(gameId: number, drawn: readonly BoardTile[], guaranteed: number): RollResult | TileEventPointsResult {
    const { store, tilePoints } = this;
    if (!store.isEnabled) return TileEventPointsResult.NotEnabled;
    // A missing resource event is treated like an expired one.
    if (store.minigameResourceEvent?.challengeModel.isExpired ?? true) {
      return this.refuse(gameId, TileEventPointsResult.NoResourceEvent, 'No Resource Event');
    }
    const game = store.gameOf(gameId);
    if (!game) return this.refuse(gameId, TileEventPointsResult.GameNotFound, `Game Not Found: ${gameId}`);
    if (!game.localPlayer) {
      return this.refuse(gameId, TileEventPointsResult.PlayerNotFound, `Player not found ${game.localPlayerIndex}`);
    }
    const known = tilePoints.of(game) ?? {};
    // Having a record is what counts, not what is in it. A claimed tile has an empty record and a
    // missed roll a zero, and neither gets another chance.
    const added = drawn.filter(({ id }) => !Object.hasOwn(known, id));
    // Notes start for all drawn tiles, but only those rolled in this call gain a result.
    const notes = store.debugDooberAlerts || store.isSamplingTileDrawnLog ? notesOn(drawn) : {};
    const points = this.rollAll(game, added, guaranteed, notes);
    if (added.length > 0) store.updateGameData(points, gameId);
    const tiles = { ...known, ...points };
    store.debugDooberShowAlerts(gameId, describe(added.length > 0 ? 'Rolled' : 'All Previously Rolled', notes, tiles));
    return { gameId, tiles, debug: notes };
  }

  private refuse(gameId: number, result: TileEventPointsResult, message: string): TileEventPointsResult {
    this.store.debugDooberShowAlerts(gameId, message);
    return result;
  }

  private rollAll(
    game: GameModel,
    added: readonly BoardTile[],
    guaranteed: number,
    notes: Readonly<Record<string, RollNote>>,
  ): TileEventPoints {
    const events = this.store.minigameEvents.filter(({ isComplete, isExpired }) => !isComplete && !isExpired);
    // Counts hits, not tiles: a tile with points for two events uses up two, so seven tiles need
    // 14 to be certain for both.
    let remaining = guaranteed;
    const rollFor = (tile: BoardTile, place: number): Readonly<Record<string, number>> => {
      const points: Record<string, number> = {};
      for (const event of events) {
        const { eventDooberId } = event;
        const rules = this.rulesFor(event, game);
        // Events may share their points.
        if (!eventDooberId || !rules || Object.hasOwn(points, eventDooberId)) continue;
        // Preferred letters take the guaranteed hits while tiles are to spare; once as many hits
        // are owed as tiles remain, any letter is certain. With 7 tiles and 2 owed, an H at place
        // 0 is left to its roll and an E there is certain. At place 5, with 2 still owed, 2 >= 7 -
        // 5 makes every letter certain.
        const isCertain =
          remaining > 0 && (remaining >= added.length - place || preferredLetters.includes(letterOf(tile)));
        const count = this.pointsOn(tile, rules, eventDooberId, game.id, isCertain, notes[tile.id]);
        // Hits by chance count towards the guarantee too.
        if (count > 0) remaining -= 1;
        this.count(event, tile, count > 0);
        // A zero is stored as well, so an event that shares these points does not roll the tile a
        // second time.
        points[eventDooberId] = count;
      }
      return points;
    };
    return Object.fromEntries(added.map((tile, place) => [tile.id, rollFor(tile, place)]));
  }

  private rulesFor({ eventDooberId }: MinigameEvent, { gameType, language }: GameModel) {
    const byLanguage = eventDooberId && this.store.getTileEventPointsProbability(eventDooberId, gameType);
    // The game's language comes first, then English. With neither, the event is passed over for
    // this tile.
    return byLanguage ? (byLanguage[language] ?? byLanguage[kFallbackLanguage]) : undefined;
  }

  private pointsOn(
    tile: BoardTile,
    rules: readonly TileDooberRule[],
    eventDooberId: string,
    gameId: number,
    isCertain: boolean,
    note: RollNote | undefined,
  ): number {
    // The first rule that lists the letter applies, whatever its case. A letter without a rule
    // gets 0 even when it is certain, and then uses up none of the guarantee.
    const rule = rules.find(({ letters }) => letters.some(letter => letter.toUpperCase() === letterOf(tile)));
    if (!rule) return 0;
    const multiplier = this.store.getThrottlingMultipler(eventDooberId);
    // The roll depends on game, tile and kind of point, so the same tile rolls alike on each
    // device. A probability of 0.3 with a multiplier of 0.5 gives a chance of 0.15: a roll of 0.15
    // hits, one of 0.2 misses.
    const [chance, roll] = [rule.probability * multiplier, rollOf(gameId, tile.id, eventDooberId)];
    const count = isCertain || roll <= chance ? rule.quantity : 0;
    // A certain hit is marked without its roll. Otherwise the comparison is noted whether it held
    // or not: a roll of 0.2 against that chance reads "20<=15(0.3*0.5)".
    if (note && isCertain) note.g = 'T';
    else if (note) note.r = `${percent(roll)}<=${percent(chance)}(${rule.probability}*${multiplier})`;
    if (note && count > 0) note.q = count;
    return count;
  }

  /**
   * Misses are tracked as well as hits. Without an open board the game type is an empty string.
   */
  private count({ challengeId }: MinigameEvent, tile: BoardTile, hasPoints: boolean): void {
    const gameType = DependencyContainer.find(ScreenStoreTypes.Gameboard)?.attachedGameType ?? '';
    MinigameEventsTaxonomy.trackReceiveTile(gameType, '', hasPoints, letterOf(tile), String(challengeId));
  }
}

const notesOn = (drawn: readonly BoardTile[]): Readonly<Record<string, RollNote>> =>
  Object.fromEntries(drawn.map(tile => [tile.id, { i: tile.id, l: letterOf(tile) }]));

const describe = (title: string, notes: Readonly<Record<string, RollNote>>, tiles: TileEventPoints): string =>
  [
    title,
    ...Object.values(notes).map(
      note => `[${note.l}:${note.i}] ${JSON.stringify(tiles[note.i])}\n${JSON.stringify(note)}`,
    ),
  ].join('\n');
