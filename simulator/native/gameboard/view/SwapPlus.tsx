/*
 * Lets the player choose tiles of the rack to change, with a supercharge where one is offered, and
 * sends the swap. `state` goes from choosing to swapping; then either the sheet closes or the
 * choice comes back, with another hint if the network was missing.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { art } from '../art';
import { dataCache } from '../dataCache';
import { tellPowerUp } from '../script';
import { isSuperchargePaid, superchargePrice, swapPlus } from '../swapPlus';
import { RackChoice, tilesAt } from './RackChoice';
import type { SheetsProps } from './Sheets';

/** Other tiles, and the turn goes on. The supercharge costs coins and brings better ones. */
export function SwapPlus({ board, text, open, isRecommended }: SheetsProps & { readonly isRecommended: boolean }) {
  const [chosen, setChosen] = useState<readonly number[]>([]);
  const [isWanted, setIsWanted] = useState(isRecommended);
  const [state, setState] = useState<'choosing' | 'swapping' | 'offline'>('choosing');
  // Read again at each change of the data cache, so the offer can come or go while the sheet is
  // open. Undefined means that there is none.
  const price = useSyncExternalStore(dataCache.subscribe, () => superchargePrice(board));
  const isOffered = price !== undefined;
  // Depends on whether there is an offer and not on its price, so a new price is not told as
  // another view.
  useEffect(() => {
    if (isOffered) tellPowerUp({ table: 'swapPlus', action: 'trackDialogView' });
  }, [isOffered]);
  const close = () => {
    if (isOffered) tellPowerUp({ table: 'swapPlus', action: 'trackDialogDismiss' });
    open(undefined);
  };
  const swap = async () => {
    // Disables the button until the outcome is known, so that a second press does not send the
    // swap again.
    setState('swapping');
    // `isWanted` can start as true from a recommendation even where nothing is offered, so both
    // must hold.
    const outcome = await swapPlus(board, tilesAt(board, chosen).join(''), isOffered && isWanted);
    if (outcome === 'swapped') open(undefined);
    else setState(outcome === 'offline' ? 'offline' : 'choosing');
  };
  return (
    <>
      <p>{text(state === 'offline' ? 'needsNetwork' : 'swapPlusHint')}</p>
      <RackChoice {...{ board, text, chosen, setChosen }} />
      {isOffered && (
        <button className="offer" role="switch" aria-checked={isWanted} onClick={() => setIsWanted(!isWanted)}>
          <img src={art('tool_swapplus')} alt="" />
          <span>
            <b>{text('supercharge')}</b>
            {text('superchargeHint')}
          </span>
          <span className="count price">{isSuperchargePaid(board) ? '✓' : price}</span>
        </button>
      )}
      <div className="choices">
        <button className="piece pale" onClick={close}>
          {text('cancel')}
        </button>
        <button className="piece" disabled={chosen.length === 0 || state === 'swapping'} onClick={() => void swap()}>
          {chosen.length > 0 ? text('swapTiles', chosen.length) : text('swap')}
        </button>
      </div>
    </>
  );
}
