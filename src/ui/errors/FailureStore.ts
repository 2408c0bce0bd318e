import { action, observable, runInAction } from 'mobx';
import { inject, InjectableBase, ServiceTypes } from '@/core/container';
import { tokenOf } from '@/core/container/Token';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';

export const kFailureStore = tokenOf('FailureStore');

/** Knows what could not be drawn. Its owners go on without it until the player comes back, or asks for everything anew. */
export class FailureStore extends InjectableBase {
  private readonly leftOut = observable.set<string>();

  constructor(private readonly eventEmitterService = inject(ServiceTypes.EventEmitter)) {
    super(kFailureStore);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.tryAgain);
  }

  override forgetPlayer(): void {
    this.tryAgain();
  }

  /** Observable. */
  isLeftOut(part: string): boolean {
    return this.leftOut.has(part);
  }

  @action leaveOut(part: string): void {
    this.leftOut.add(part);
  }

  readonly tryAgain = (): void => runInAction(() => this.leftOut.clear());
}

declare module '@/core/container/Token' {
  interface Bound {
    FailureStore: FailureStore;
  }
}
