import { createRoot } from 'react-dom/client';
import { simulatedDevice } from '../../../device/simulatedDevice';
import { raise } from '../../RNAppBridge';
import { gameboard } from '../theBoard';
import { GameboardView } from './GameboardView';

/** Draws the board into an element that is its own. */
export function mount(element: HTMLElement): void {
  const rematch = () => {
    const { game } = gameboard.now ?? {};
    if (game) raise('RematchRequested', { gameId: game.id, gameCreateType: game.create_type });
  };
  const root = createRoot(element);
  const draw = () =>
    root.render(
      <GameboardView
        gameboard={gameboard}
        language={simulatedDevice.settings.language}
        onLeave={gameboard.close}
        onRematch={rematch}
      />,
    );
  simulatedDevice.subscribe('language', draw);
  draw();
}
