/*
 * Draws the help a player has called up on the board: heat marks on the squares of possible plays,
 * and the tiles of a found word. State comes from two stores, `powerUps` for what is switched on
 * and `dataCache` for what the script tells, and nothing is drawn until `help` is there. `marksOf`
 * boils the plays down to one mark for each square; `placeOf` then puts marks and tiles where the
 * layout has that square.
 */
import { useSyncExternalStore, type CSSProperties } from 'react';
import type { Help } from '../../../rules/help';
import { dataCache } from '../dataCache';
import type { Board } from '../Board';
import type { Measures } from '../measures';
import { powerUps } from '../powerUps';
import { BoardTile, placeOf } from './BoardTile';

type HelpMarksProps = { readonly board: Board; readonly measures: Measures };

/** What the heat map and the word finder show. */
export function HelpMarks({ board, measures }: HelpMarksProps) {
  const { help, heatMap, vision } = useSyncExternalStore(powerUps.subscribe, () => powerUps.now);
  const { heatMapConfig, visionConfig } = useSyncExternalStore(dataCache.subscribe, () => dataCache.now);
  if (!help) return null;
  const { layout, language, squares } = board.position;
  // An upgrade can also arrive by itself, after the script's answer.
  const isPlus = heatMap === 'plus' || heatMapConfig?.isHeatMapPlusActivated;
  const word = vision === 'plus' || visionConfig?.isVisionPlusActivated ? help.bestWord : help.word;
  return (
    <>
      {heatMap &&
        marksOf(help, isPlus).map(({ square, heat, points }) => (
          <i
            key={square}
            className="heat"
            style={{ ...placeOf(square, layout, measures), '--heat': heat } as CSSProperties}
          >
            {points}
          </i>
        ))}
      {vision &&
        word?.laid
          .filter(({ square }) => !squares[square])
          .map(({ square, tile }) => (
            <BoardTile
              key={`found-${square}`}
              {...{ tile, language }}
              style={placeOf(square, layout, measures)}
              kind="found"
            />
          ))}
    </>
  );
}

type Mark = { readonly square: number; readonly heat: number; readonly points?: number | undefined };

/** Where two words would cross, the better one shows. With the upgrade each tells at its end what it brings. */
function marksOf({ spots, plusSpots, bestWord }: Help, isPlus = false): readonly Mark[] {
  // A later entry replaces an earlier one for the same square. The plays come sorted from few
  // points to many, so the best play over a square is the one that stays.
  const marks = new Map<number, Mark>();
  for (const { laid, points } of (isPlus ? plusSpots : spots).toSorted((a, b) => a.points - b.points)) {
    laid.forEach(({ square }, index) => {
      const isEnd = isPlus && index === laid.length - 1;
      // Heat is the play's share of the best word: 30 points beside a best of 60 give 0.5. With no
      // best word, or one of 0 points, the divisor is 1, which keeps NaN and Infinity out of the
      // style.
      marks.set(square, { square, heat: points / (bestWord?.points || 1), points: isEnd ? points : undefined });
    });
  }
  return [...marks.values()];
}
