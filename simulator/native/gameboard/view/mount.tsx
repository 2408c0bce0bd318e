import { lazy, Suspense, useSyncExternalStore } from 'react';
import { createRoot } from 'react-dom/client';
import { simulatedDevice } from '../../../device/simulatedDevice';
import { partyMatch } from '../../parties/thePartyMatch';
import { askForRematch } from '../askForRematch';
import { gameboard } from '../theBoard';
import { GameboardView, type GameboardViewProps } from './GameboardView';

const PartyView = lazy(() => import('../../parties/view/PartyView'));

/** One of the player's games, or a match between teams. */
function BoardScreen(props: GameboardViewProps) {
  const isParty = useSyncExternalStore(partyMatch.subscribe, () => partyMatch.isOpen);
  if (!isParty) return <GameboardView {...props} />;
  return (
    <Suspense fallback={<main className="gameboard" />}>
      <PartyView partyMatch={partyMatch} language={props.language} />
    </Suspense>
  );
}

/** Draws the board into an element that is its own. */
export function mount(element: HTMLElement): void {
  const rematch = () => {
    const { game } = gameboard.now ?? {};
    if (game) askForRematch(game);
  };
  const root = createRoot(element);
  const draw = () =>
    root.render(
      <BoardScreen
        gameboard={gameboard}
        language={simulatedDevice.settings.language}
        onLeave={gameboard.close}
        onRematch={rematch}
      />,
    );
  simulatedDevice.subscribe('language', draw);
  draw();
}
