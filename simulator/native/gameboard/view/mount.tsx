/*
 * Puts the board screen into a given element and picks what it shows: the player's game, the daily
 * board or the party match. The choice follows the stores by subscription, while the language
 * comes in as a prop and needs a new render from outside. The edition's colours are set on the
 * element once, before the first drawing.
 */
import { lazy, Suspense, useSyncExternalStore } from 'react';
import { createRoot } from 'react-dom/client';
import { editions } from '@/ui/theme/colourTokens';
import { simulatedDevice } from '../../../device/simulatedDevice';
import { dailyBoards } from '../../daily/theDailyBoards';
import { partyMatch } from '../../parties/thePartyMatch';
import { askForRematch } from '../askForRematch';
import { leaveBoard } from '../questions';
import { gameboard } from '../theBoard';
import { GameboardView, type GameboardViewProps } from './GameboardView';

/**
 * Loaded when first drawn, so an ordinary game does not wait for it.
 */
const PartyView = lazy(() => import('../../parties/view/PartyView'));
const DailyView = lazy(() => import('../../daily/view/DailyView'));

/** One of the player's games, the small board of the day, or a match between teams. */
function BoardScreen(props: GameboardViewProps) {
  const isParty = useSyncExternalStore(partyMatch.subscribe, () => partyMatch.isOpen);
  const isDaily = useSyncExternalStore(gameboard.subscribe, () => dailyBoards.has(gameboard.now?.game.id));
  // An ordinary game needs no lazy view and so no fallback. Below, an open party goes before a
  // daily board if both hold.
  if (!isParty && !isDaily) return <GameboardView {...props} />;
  return (
    <Suspense fallback={<main className="gameboard" />}>
      {isParty ? <PartyView partyMatch={partyMatch} language={props.language} /> : <DailyView {...props} />}
    </Suspense>
  );
}

/** The older editions' boards have their own velvet. */
function dress({ style }: HTMLElement): void {
  const { edition } = simulatedDevice.settings;
  // Sets nothing here, so the values from the stylesheets stay in force.
  if (edition === 'lrm3') return;
  const { raised, accent, deep } = editions[edition];
  style.setProperty('--raised', raised[0]);
  style.setProperty('--velvet', accent);
  style.setProperty('--deep', deep);
}

/** Draws the board into an element that is its own. */
export function mount(element: HTMLElement): void {
  // Looks up the game when pressed, not when mounted, so it concerns the board that is open then.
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
        onLeave={leaveBoard}
        onRematch={rematch}
      />,
    );
  // Draws into the same root again, which keeps the state of the components; the language is read
  // anew each time.
  simulatedDevice.subscribe('language', draw);
  draw();
}
