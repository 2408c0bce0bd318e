import type { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { GameboardEvents, type RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { nativeModule } from '@/core/native/nativeModule';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { uniqueId } from '@/core/utils/identifiers';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { PopupContentKey } from './PopupContentKey';

const kAnswerTimeout = 2 * kSecondInMillis;

/** The native board's word on which of its popups it would show. */
export interface GameboardAnswer {
  readonly requestKey: string;
  readonly popupsToShow: readonly PopupContentKey[];
}

/** Asks the native board which of its popups it would show now. Others ask it too, and hear each other's answers. */
export class GameboardPopupQuery {
  private readonly requests = new Map<string, (popups: readonly PopupContentKey[]) => void>();

  /** Nothing, when the board is not there or does not answer in time. */
  async ask(popups: readonly PopupContentKey[]): Promise<readonly PopupContentKey[]> {
    const board = nativeModule<RNGameboardBridge>('RNGameboardBridge');
    if (popups.length === 0 || !board?.call) return [];
    const requestKey = uniqueId();
    const answer = new Promise<readonly PopupContentKey[]>(resolve => this.requests.set(requestKey, resolve));
    board.call(GameboardEvents.PopupEventShouldShowPopups, JSON.stringify({ popups, requestKey }));
    const popupsToShow = await promiseWithTimeout(answer, kAnswerTimeout, []);
    this.requests.delete(requestKey);
    return popupsToShow;
  }

  readonly handleAnswer = ({ requestKey, popupsToShow }: GameboardAnswer): void =>
    this.requests.get(requestKey)?.(popupsToShow);
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.SendShouldShowPopups]: [answer: GameboardAnswer];
  }
}
