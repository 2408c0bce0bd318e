import { when } from 'mobx';
import { GameboardEvents, type RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { nativeModule } from '@/core/native/nativeModule';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';

export type CallbackId = string | number;

/** The board's part of a dialog that it has asked for. */
export interface GameboardAnswer {
  /** The board finds its question again by this id. */
  readonly callbackId?: CallbackId | undefined;
  /** The board hears of the first result while the dialog is still open. */
  readonly sendResultImmediately?: boolean | undefined;
  /** What it hears when the dialog closes without a result. */
  readonly key?: string | undefined;
}

const board = () => nativeModule<RNGameboardBridge>('RNGameboardBridge');

/** Texts travel as they are, all else as JSON. */
export function answerBoard({ callbackId, key = '' }: GameboardAnswer, result?: unknown): void {
  if (callbackId === undefined) return;
  const text = typeof result === 'string' ? result : JSON.stringify(result);
  board()?.callback?.(callbackId, text ?? key);
}

/** The board takes touches again. It has refused them since it asked for the dialog. */
export const reenableBoard = (): void => board()?.call?.(GameboardEvents.ReenableInteractions, 'null');

export async function resultOf(controller: ContentSurfacingController): Promise<unknown> {
  await controller.whenDismissed;
  return controller.result;
}

/** Answers the first result. Later ones do not count. */
export const firstResultOf = (controller: ContentSurfacingController): Promise<unknown> =>
  new Promise(resolve =>
    when(
      () => controller.result != null || controller.isDismissed,
      () => resolve(controller.result),
    ),
  );
