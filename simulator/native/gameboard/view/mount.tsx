import { lazy, Suspense, useSyncExternalStore } from 'react';
import { createRoot } from 'react-dom/client';
import { editions } from '@/ui/theme/colourTokens';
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

/** The older editions' boards have their own velvet. */
function dress({ style }: HTMLElement): void {
  const { edition } = simulatedDevice.settings;
  if (edition === 'lrm3') return;
  const { raised, accent, deep } = editions[edition];
  style.setProperty('--raised', raised[0]);
  style.setProperty('--velvet', accent);
  style.setProperty('--deep', deep);
}

/** Draws the board into an element that is its own. */
export function mount(element: HTMLElement): void {
  const rematch = () => {
    if (gameboard.now) askForRematch(gameboard.now.game);
  };
  dress(element);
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
