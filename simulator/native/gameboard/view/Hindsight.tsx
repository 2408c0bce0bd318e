/*
 * Compares the player's last own word with the best one that `lookBack` finds for that turn. The
 * search starts on mounting and fills `best` later, so the sheet first shows only the own word
 * under its headings. Its one button closes the sheet through `open(undefined)`.
 */
import { useState } from 'react';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { Play } from '../../../rules/rankedPlays';
import { lastOwnWord, lookBack } from '../hindsight';
import type { SheetsProps } from './Sheets';
import { Word } from './Tile';

/** The best word of the player's last turn beside the one that was laid. */
export function Hindsight({ board, text, open }: SheetsProps) {
  const [best, setBest] = useState<Play>();
  // Taken once, so a move that arrives meanwhile can't change the comparison. The sheet needs an
  // own word to exist, which `canUse` of the hindsight tool checks.
  const [move] = useState(() => lastOwnWord(board)!);
  useMountEffect(() => void lookBack(board).then(setBest));
  const { language } = board.position;
  // An equal score counts as found, even with another word.
  const hasFoundIt = best && move.points >= best.points;
  return (
    <>
      <p>{text(hasFoundIt ? 'foundBest' : 'bestPossible')}</p>
      <div className="looked-back">
        {best && <Word word={best.words[0]!} {...{ language }} points={best.points} kind="gold" />}
      </div>
      {!hasFoundIt && (
        <>
          <p>{text('youPlayed')}</p>
          <div className="looked-back">
            <Word word={move.words?.[0] ?? move.text ?? ''} language={language} points={move.points} />
          </div>
        </>
      )}
      <div className="choices">
        <button className="piece" onClick={() => open(undefined)}>
          {text('back')}
        </button>
      </div>
    </>
  );
}
