import { action, computed, observable, observableRef } from 'mobx';
import type { ReactNode } from 'react';
import { uniqueId } from '@/core/utils/identifiers';
import { InteractionManager } from '../../platform/InteractionManager';
import { type DialogRequestParams, kDefaultDialogRequestParams } from './DialogRequestParams';

/** Where a dialog is on its way over the screen; it only ever moves forward. */
export enum SurfacingStatus {
  Pending,
  AnimatingIn,
  Active,
  AnimatingOut,
  Dismissed,
}

/** An animation that runs once and calls `onEnd` once, whether it ran to its end or was stopped. */
export interface StartableAnimation {
  start(onEnd?: () => void): void;
}

/** The shortest entry and exit, so that parts which mount a moment later still join in. */
const kPause = 100;
const pause = (): StartableAnimation => ({ start: onEnd => void setTimeout(() => onEnd?.(), kPause) });

/** The handle of one dialog on the stack: its status, its result, and the animations that its entry and exit wait for. */
export class ContentSurfacingController<Result = unknown> {
  readonly key = uniqueId();
  readonly requestParams: DialogRequestParams;
  /** Settles once the dialog is gone; `result` is final then. */
  readonly whenDismissed: Promise<void>;

  @observable accessor status = SurfacingStatus.Pending;
  /** What the player chose; unset when the dialog closed without a choice. */
  @observableRef accessor result: Result | undefined;

  private readonly entry = new Set([pause()]);
  private readonly exit = new Set([pause()]);
  private announceDismissed!: () => void;
  private interaction: symbol | undefined;

  constructor(
    readonly render: () => ReactNode,
    requestParams: DialogRequestParams = {},
  ) {
    this.requestParams = { ...kDefaultDialogRequestParams, ...requestParams };
    this.whenDismissed = new Promise(resolve => {
      this.announceDismissed = resolve;
    });
  }

  @computed get isPending() {
    return this.status === SurfacingStatus.Pending;
  }
  @computed get isAnimatingIn() {
    return this.status === SurfacingStatus.AnimatingIn;
  }
  @computed get isActive() {
    return this.status === SurfacingStatus.Active;
  }
  @computed get isAnimatingOut() {
    return this.status === SurfacingStatus.AnimatingOut;
  }
  @computed get isDismissed() {
    return this.status === SurfacingStatus.Dismissed;
  }
  @computed get isOnScreen() {
    return !this.isDismissed;
  }

  @action setResult(result: Result): void {
    this.result = result;
  }

  /** Closes the dialog, with a result if one is given (`null`, `false` and '' are results). */
  @action dismiss(result?: Result): Promise<void> {
    if (result !== undefined) this.setResult(result);
    this.changeStatus(this.isPending ? SurfacingStatus.Dismissed : SurfacingStatus.AnimatingOut);
    return this.whenDismissed;
  }

  /** Takes the dialog away without its exit animations. */
  forceDismiss(): void {
    this.changeStatus(SurfacingStatus.Dismissed);
  }

  /** Moves the status forward; an earlier one or the same again is ignored. */
  @action changeStatus(status: SurfacingStatus): void {
    if (status <= this.status) return;
    this.status = status;
    this.countInteraction();
    if (this.isAnimatingIn) for (const animation of this.entry) this.runEntry(animation);
    if (this.isAnimatingOut) for (const animation of this.exit) this.runExit(animation);
    if (this.isDismissed) this.announceDismissed();
  }

  /** An animation that comes during the entry joins it; one that comes later just runs. */
  registerEntryAnimation(animation: StartableAnimation): void {
    this.entry.add(animation);
    if (this.isAnimatingIn) this.runEntry(animation);
    if (this.isActive) animation.start();
  }

  registerExitAnimation(animation: StartableAnimation): void {
    if (this.isDismissed) return;
    this.exit.add(animation);
    if (this.isAnimatingOut) this.runExit(animation);
  }

  private runEntry(animation: StartableAnimation): void {
    animation.start(() => {
      this.entry.delete(animation);
      if (this.entry.size === 0 && this.isAnimatingIn) this.changeStatus(SurfacingStatus.Active);
    });
  }

  private runExit(animation: StartableAnimation): void {
    animation.start(() => {
      this.exit.delete(animation);
      if (this.exit.size === 0 && this.isAnimatingOut) this.changeStatus(SurfacingStatus.Dismissed);
    });
  }

  /** Work that waits for movement to end waits for entries and exits, not for a dialog that stands still. */
  private countInteraction(): void {
    InteractionManager.clearInteractionHandle(this.interaction);
    const isMoving = this.isAnimatingIn || this.isAnimatingOut;
    this.interaction = isMoving ? InteractionManager.createInteractionHandle() : undefined;
  }
}
