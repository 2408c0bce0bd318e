/*
 * Shows what a finished rivals game has brought, as stars and a weekly rank, with buttons for a
 * rematch, a new rival or the lobby. The figures come from dataCache, the winner from the board,
 * and the moment to appear from endOfGame; both stores are read as external stores, so a change in
 * either renders the sheet again. The buttons leave their work to the script through askRivals and
 * askQuickPlay.
 */
import { useState, useSyncExternalStore } from 'react';
import { Images } from '@/assets/images';
import { dataCache } from '../../gameboard/dataCache';
import type { Board } from '../../gameboard/Board';
import { askQuickPlay, askRivals } from '../../gameboard/script';
import type { BoardText } from '../../gameboard/texts';
import type { PartyText } from '../../parties/texts';
import { endOfGame } from '../endOfGame';

type RivalsEndProps = { readonly board: Board; readonly text: BoardText; readonly partyText: PartyText };

/**
 * Stands in while the script has sent no rivals model: the count is 0, and with `enabled` false
 * the lobby is the only way on.
 */
const kNothingKnown = {
  enabled: false,
  wordRivalsEnergyPrice: 0,
  wordRivalsLoseStars: 0,
  wordRivalsTieStars: 0,
  wordRivalsWinStars: 0,
};

/** Rises when the banner has gone: what the game has brought for the week, and three ways on. */
export function RivalsEnd({ board, text, partyText }: RivalsEndProps) {
  // React compares these snapshots by identity, so the getter must pass on what the cache holds.
  // An object built here would be new at each call and render without end.
  const told = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.quickPlayEventsModel);
  const toldOf = useSyncExternalStore(endOfGame.subscribe, () => endOfGame.toldOf);
  const [isBusy, setIsBusy] = useState(false);
  // Waits only for a game that has ended before the player's eyes: `tell` sets toldOf once its
  // dialogs are through. A game opened when already over shows its sheet at once. The return has
  // to stay below the hooks, which must run in the same order at each render.
  if (board.hasJustEnded && toldOf !== board.game.id) return null;

  const { enabled, wordRivalsEnergyPrice: price, ...stars } = told?.wordRivalsModel ?? kNothingKnown;
  const { wordRivalsLoseStars: lost, wordRivalsTieStars: tied, wordRivalsWinStars: won } = stars;
  // Counts on a finished game: the board must have a result before this is rendered.
  const { winner } = board.position.result!;
  // No winner means a tie, as in outcomeOf. With 3 stars for a win, 1 for a tie and 0 for a loss,
  // a winner equal to the player's seat gives 3.
  const count = winner === undefined ? tied : winner === board.seat ? won : lost;
  // Stays undefined without a model or without a cell for the player, and the sentence about the
  // rank is then left out.
  const rank = told?.leaderboardModel.cells.find(({ isCurrentUser }) => isCurrentUser)?.rank;
  // Wraps a step as a click handler that blocks the rematch and new rival buttons while the script
  // works, so a second click cannot start another game. The step's boolean is not looked at:
  // either way the buttons come back. The lobby button is never blocked, so the player can still
  // leave during a long wait.
  const go = (step: () => Promise<boolean>) => async () => {
    setIsBusy(true);
    await step();
    setIsBusy(false);
  };
  return (
    <section className="result rivals">
      <header>
        <p className="stars" aria-hidden>
          {Array.from({ length: count }, (_, index) => (
            <img
              key={index}
              src={Images.qpe_icon_star_small.uri}
              alt=""
              style={{ animationDelay: `${index * 90}ms` }}
            />
          ))}
        </p>
        <p key={rank}>
          {partyText(count === 1 ? 'oneMoreStar' : 'moreStars', count)}.
          {rank !== undefined && ` ${partyText('weekRank', rank)}.`}
        </p>
      </header>
      {enabled && (
        <button className="piece" disabled={isBusy} onClick={go(() => askRivals('rematchGame'))}>
          {text('rematch')}
          {price > 0 && (
            <span className="price">
              <img src={Images.qpe_icon_ticket_small.uri} alt="" />
              {price}
            </span>
          )}
        </button>
      )}
      <div className="choices">
        {enabled && (
          <button className="piece pale" disabled={isBusy} onClick={go(() => askQuickPlay('startNewGame'))}>
            {text('newRival')}
          </button>
        )}
        <button className="piece pale" onClick={go(() => askQuickPlay('goToLobby'))}>
          {text('toGames')}
        </button>
      </div>
    </section>
  );
}
