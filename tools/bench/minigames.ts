/*
 * Measures one flip of a tile on a board where many tiles are open, with reactions watching the
 * totals and every tile. The board comes in as a server document, and each run flips another blank
 * tile of the same game.
 */
import { autorun } from 'mobx';
import { MinigameEventsGameModel } from '@/features/minigames/game/board/MinigameEventsGameModel';
import { MinigameEventType } from '@/features/minigames/models/minigameNames';
import { compare, type Bench } from './Bench';

const kSide = 10;
/**
 * Tiles count row by row, ten to a row: CORAL lies along the top, PEARL goes down the first
 * column, WAVE lies in the last row.
 */
const words = { CORAL: [0, 1, 2, 3, 4], PEARL: [10, 20, 30, 40, 50], WAVE: [95, 96, 97, 98] };
/** All letters but one, and many tiles that held nothing. */
const played = [...Object.values(words).flat().slice(1), ...Array.from({ length: 30 }, (_, index) => index + 60)];
const document = JSON.stringify({
  id: 'board',
  version: '1.0',
  config: { board_width: kSide, board_height: kSide, number_of_words: 3, fuse_length: 5 },
  words,
  sparks: [99],
  moves: played.map((p, i) => ({ i, p, t: 1.7e12 })),
  state: { damage: 0, words_found: 2, completed: false },
  metadata: { stage: '4' },
});

const bench: Bench = {
  name: `One flip on a half-played board of ${kSide} × ${kSide} tiles`,
  baseline: 'JSON.parse of the board',
  aim: 5,
  async run() {
    const game = new MinigameEventsGameModel();
    game.handleServerUpdate(1, MinigameEventType.WordHunt, JSON.parse(document), true);
    // Of 100 tiles, 14 belong to words, 1 is a spark and 30 were played in vain, which leaves 55.
    // A run uses one up, so there must not be more runs than that.
    const blank = game.board.filter(({ flipped, letter, sparkType }) => !flipped && !letter && !sparkType);
    const stops = [
      // What the screen shows of it.
      autorun(() => [game.currentFuseLength, game.totalWordsFound, game.unbookedFlips, game.isLosing]),
      ...game.board.map(tile => autorun(() => [tile.flipped, game.getTileWordAssociations(tile.index)])),
    ];
    let next = 0;
    const { baseline, ours } = await compare(30, {
      ours: () => game.flipTile(blank[next++]!),
      baseline: () => JSON.parse(document),
    });
    for (const stop of stops) stop();
    return { ours, baseline };
  },
};
export default bench;
