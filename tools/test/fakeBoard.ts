import type { GameboardReport } from '@/core/bridge/GameboardReport';
import { ServiceTypes } from '@/core/container';
import type { TestApp } from './TestPhone';

/** The board waits for it: it has nothing to show, and stays. */
export const kAwaitedGame = 1;

/** Has the board of a test without one report this game, whatever the native part says. The answer changes it. */
export function fakeBoard(app: TestApp, gameId?: number): (gameId?: number) => void {
  const events = app.get(ServiceTypes.EventEmitter);
  const report: GameboardReport = { isShowingAd: false, canShowPopups: false, isReady: true };
  let now = { ...report, gameId };
  const tell = () => events.emit('GameboardChanged', now);
  events.addListener('GameboardChanged', told => told !== now && tell());
  tell();
  return next => {
    now = { ...report, gameId: next };
    tell();
  };
}
