/*
 * Turns what happens on a minigame board into analytics records. Each method fills the same few
 * slots (kingdom, phylum, class, family, genus, value, attribute) and passes them to count, mostly
 * through countOn, which picks the counter by the board's kind. The small builders at the top
 * return ready-made methods for records that differ only in a word or two. What a slot means
 * depends on the method and often on the kind of board, so moving a value to another slot changes
 * what the numbers say.
 */
import { count } from '@/core/analytics/count';
import type { CountRecord, CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { MinigameEventType } from '../models/minigameNames';
import type { CountedBoard, CountedTile } from './CountedBoard';
import { getCounterEvents, getCounterEventsMinigame } from './counters';
import { MinigameEventsFeatureTaxonomy as words } from './words';

const isWordHunt = ({ eventType }: CountedBoard): boolean => eventType === MinigameEventType.WordHunt;
/**
 * Keeps a missing number missing; String alone would send the word "undefined". 0 is kept as "0".
 */
const text = (value: number | undefined): string | undefined => (value === undefined ? undefined : String(value));

/**
 * The kind of board selects the counter, so the same record is counted apart for hunts and for
 * pairs.
 */
const countOn = (game: CountedBoard, record: CountWords) =>
  count({ counter: getCounterEventsMinigame(game.eventType), ...record });

/** How far somebody is on a board of pairs. */
const progress = (game: CountedBoard): Pick<CountRecord, 'family' | 'genus' | 'value'> => ({
  family: text(game.totalWordsFound),
  genus: text(game.memoryMatchPairsLeftToFind),
  value: game.memoryMatchRemainingFlips,
});

/**
 * Both start at 0. On a board 5 wide, index 7 is row 1, column 2. The width must be that of the
 * board the index comes from.
 */
const placeOf = ({ index }: CountedTile, width: number): readonly [row: number, column: number] => [
  Math.floor(index / width),
  index % width,
];

/**
 * The order decides: a flip without resources is counted as such whatever lies beneath, and a
 * spark goes before a letter. A tile with neither is blank.
 */
function kindOf({ letter, sparkType }: CountedTile, isWithoutResource: boolean): string {
  if (isWithoutResource) return words.insufficientResource;
  if (sparkType) return words.spark;
  return letter ? words.letter : words.blank;
}

/** Hearts left, words and letters found: what dialogs about lost hearts count. */
const bomb =
  (kingdom: string, phylum: string) =>
  (game: CountedBoard, fuse: number, foundWords: number, foundLetters: number, value: number, attribute: string) =>
    countOn(game, {
      kingdom,
      phylum,
      class: String(fuse),
      family: String(foundWords),
      genus: String(foundLetters),
      value,
      attribute,
    });

/** The same on boards of pairs. */
const turns = (kingdom: string, phylum: string, isWithCount: boolean) => (game: CountedBoard, attribute: string) =>
  countOn(game, {
    kingdom,
    phylum,
    ...(isWithCount && { class: text(game.config?.turns_config?.extra_turns_count) }),
    ...progress(game),
    attribute,
  });

/**
 * The first two words are fixed when the table below is built. A tile's own name takes the place
 * of klass; null means there is none, and klass is counted.
 */
const outcome = (phylum: string, klass: string) => (game: CountedBoard, tileName: string | null, attribute: string) =>
  countOn(game, {
    kingdom: words.turnOutcome,
    phylum,
    class: tileName ?? klass,
    ...progress(game),
    attribute,
  });

/** What players do on a board. */
export const boardCounts = {
  // Family and genus differ by kind. On a 5x5 board with 4 words and 16 letters, a hunt sends
  // "4-16", the number of letters, while pairs send "4-9", the 25 tiles less the letters. The
  // value is the resource amount on hunts and the flips left on pairs, where the amount passed in
  // is not used.
  trackContinueMinigame: (game: CountedBoard, source: string, resourceAmount: number, attribute: string) => {
    const { boardHeight, boardWidth, config, fuseLength, memoryMatchRemainingFlips, tileTotals } = game;
    const letters = tileTotals?.totalLetters ?? 0;
    const isHunt = isWordHunt(game);
    countOn(game, {
      kingdom: words.board,
      phylum: `${Taxonomy.view}_${source}`,
      class: `${boardWidth}x${boardHeight}`,
      family: `${config?.number_of_words}-${isHunt ? letters : boardWidth * boardHeight - letters}`,
      genus: isHunt ? `${fuseLength}-${tileTotals?.totalSparks}` : text(config?.turns_config?.target_turn_count),
      value: isHunt ? resourceAmount : memoryMatchRemainingFlips,
      attribute,
    });
  },
  trackMinigameOpenStage: (game: CountedBoard, attribute: string) => {
    // Several numbers are packed into one slot, each behind a letter: 3 moves, 1 pending and
    // damage 2 become "m3 p1 d2". A board without a list of moves counts as 0 moves.
    const { config, damage, id, moves = [], numberOfPendingMoves, tileTotals, version } = game;
    countOn(game, {
      kingdom: words.boardOpenStage,
      phylum: id,
      class: String(config?.id ?? ''),
      family: `m${moves.length} p${numberOfPendingMoves} d${damage}`,
      genus: `f${tileTotals?.foundLetters} s${tileTotals?.foundSparks} v${version}`,
      attribute,
    });
  },
  trackWordComplete: (game: CountedBoard, foundWords: number, word: string, value: number, attribute: string) =>
    countOn(game, { kingdom: words.revealWord, family: String(foundWords), genus: word, value, attribute }),
  trackBoardComplete: (
    game: CountedBoard,
    isWin: boolean,
    fuse: number,
    foundWords: number,
    foundLetters: number,
    value: number,
    attribute: string,
  ) => {
    // Fuse, letters and the passed value are counted on hunts only. On pairs, class and genus are
    // null and the value is the number of flips left.
    const isHunt = isWordHunt(game);
    countOn(game, {
      kingdom: words.complete,
      phylum: isWin ? words.win : words.lose,
      class: isHunt ? String(fuse) : null,
      family: String(foundWords),
      genus: isHunt ? String(foundLetters) : null,
      value: isHunt ? value : game.memoryMatchRemainingFlips,
      attribute,
    });
  },
  // Uses the counter of the event and not that of the board, which is why it calls count directly.
  trackEventComplete: (game: CountedBoard, attribute: string, value: number) =>
    count({
      counter: getCounterEvents(game.eventType),
      kingdom: words.minigameComplete,
      value: isWordHunt(game) ? value : game.memoryMatchRemainingFlips,
      attribute,
    }),

  // Flips

  trackTileFlipWordFlip: (
    game: CountedBoard,
    tile: CountedTile,
    isWithoutResource: boolean,
    boardWidth: number,
    _boardHeight: number,
    fuse: number,
    foundWords: number,
    foundLetters: number,
    value: number,
    attribute: string,
  ) =>
    countOn(game, {
      kingdom: kindOf(tile, isWithoutResource),
      phylum: placeOf(tile, boardWidth).join('x'),
      class: String(fuse),
      family: String(foundWords),
      genus: String(foundLetters),
      value,
      attribute,
    }),
  /** The column comes first here: the tables have always had it so. */
  trackTileFlipMemoryMatch: (game: CountedBoard, tile: CountedTile, attribute: string) =>
    countOn(game, {
      kingdom: words.turnFlip,
      phylum: placeOf(tile, game.boardWidth).toReversed().join('x'),
      class: tile.letter ? words.pairTile : words.blank,
      ...progress(game),
      attribute,
    }),
  // The open form, where the caller chooses both words. The three below fix the phylum and take
  // the tile's name instead.
  trackTileOutcomeMatchType: (game: CountedBoard, phylum: string, klass: string, attribute: string) =>
    countOn(game, { kingdom: words.turnOutcome, phylum, class: klass, ...progress(game), attribute }),
  trackTileOutcomeMatchTypeRevealMatch: outcome('reveal_match', words.pairTile),
  trackTileOutcomeMatchTypeNoMatch: outcome('no_match', words.pairTile),
  trackTileOutcomeMatchTypeBlankCleared: outcome('blank_cleared', words.blank),
  trackReminderTooltip: (game: CountedBoard, attribute: string) =>
    countOn(game, {
      kingdom: Taxonomy.view,
      phylum: words.turn,
      class: words.reminderTooltip,
      ...progress(game),
      attribute,
    }),

  // What is offered and bought there

  trackViewBombRecoveryDialog: bomb(Taxonomy.view, words.bombRecovery),
  trackPurchaseBombRecovery: bomb(words.purchase, words.bombRecovery),
  trackViewBombExplosionDialog: bomb(Taxonomy.view, words.bomb),
  trackPurchaseClue: bomb(words.purchase, words.clue),
  trackViewExtraTurnsDialog: turns(Taxonomy.view, words.extraTurns, true),
  trackViewExtraTurnsPurchasedDialog: turns(words.purchase, words.extraTurns, true),
  trackViewMemoryMatchGameOverDialog: turns(Taxonomy.view, words.gameOver, false),
  // Has a counter of its own and takes no board, so the kind of minigame is not in the record. The
  // three numbers go to class, family and genus in that order.
  trackSparkProtection: (
    kingdom: string,
    phylum: string,
    first: number,
    second: number,
    third: number,
    value: number,
    attribute: string,
  ) =>
    count({
      counter: words.sparkProtectionShield,
      kingdom,
      phylum,
      class: String(first),
      family: String(second),
      genus: String(third),
      value,
      attribute,
    }),
  // Refers to boardCounts by name and not through this, so it still works when its methods are
  // spread into MinigameEventsTaxonomy or passed around alone.
  trackUseSparkProtection: (
    phylum: string,
    first: number,
    second: number,
    third: number,
    value: number,
    attribute: string,
  ) => boardCounts.trackSparkProtection(Taxonomy.use, phylum, first, second, third, value, attribute),
  // Takes just the kind of event, since that is all the counter needs; no board has to be at hand.
  trackOutOfResourceDialogPlay: (
    eventType: MinigameEventType,
    family: string,
    genus: number,
    value: number,
    attribute: string,
  ) =>
    count({
      counter: getCounterEventsMinigame(eventType),
      kingdom: Taxonomy.click,
      phylum: words.oorMinigame,
      class: words.landingCtaPlayMove,
      family,
      genus: String(genus),
      value,
      attribute,
    }),
};
