/*
 * Sends the native board one question on mount and keeps its answer in state. Question and answer
 * travel separately, the one as a bridge call and the other as an event, and a request key ties
 * them together. Until a matching event arrives, or for good when enabled is false at mount, the
 * result is unavailable with no popups.
 */
import { useState } from 'react';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { GameboardEvents, type RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { GameboardAnswer } from '@/ui/popups/first-use/GameboardPopupQuery';
import type { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';

export interface GameboardShouldShowPopupsStatus {
  readonly popupsToShow: readonly PopupContentKey[];
  readonly status: 'available' | 'unavailable';
}

const unanswered: GameboardShouldShowPopupsStatus = { popupsToShow: [], status: 'unavailable' };

/** Asks the native board once which of its popups it would show now. */
export function useGameboardShouldShowPopups(
  popups: readonly PopupContentKey[],
  enabled: boolean,
): GameboardShouldShowPopupsStatus {
  const [answer, setAnswer] = useState(unanswered);
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  useMountEffect(() => {
    if (!enabled) return undefined;
    // The time in milliseconds serves as the key, and the board has to send it back unchanged.
    const requestKey = String(Date.now());
    const handleAnswer = ({ requestKey: answered, popupsToShow }: GameboardAnswer) => {
      // The event reaches every listener, so answers to other questions arrive here too and are
      // passed over.
      if (answered === requestKey) setAnswer({ popupsToShow, status: 'available' });
    };
    // Listening starts before the call, so that an answer sent during the call itself is not lost.
    eventEmitterService.addListener(HybridAppEvents.SendShouldShowPopups, handleAnswer);
    const request = JSON.stringify({ popups, requestKey });
    nativeModule<RNGameboardBridge>('RNGameboardBridge')?.call?.(GameboardEvents.PopupEventShouldShowPopups, request);
    // Removal needs the same function that was added, hence the named handler.
    return () => eventEmitterService.removeListener(HybridAppEvents.SendShouldShowPopups, handleAnswer);
  });
  return answer;
}
