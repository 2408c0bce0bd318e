/*
 * Builds cells that fail on a tap: directly, in a MobX reaction, in a promise or by a write
 * outside an action. The reaction cells share one static observable and one computed that cannot
 * succeed, so what one cell does to the value affects the others. The value goes from undefined to
 * 1 and stays there.
 */
import { autorun, computed, observable, reaction, runInAction } from 'mobx';
import { TimeUtils } from '@/core/time/TimeUtils';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

type Problematic = { problematicMethod(): number };

/**
 * Fails in every way that the crash reporter has to notice. The reactions stay for good: each later change of the value
 * makes them fail again.
 */
export class DebugMenuSectionBugsnag {
  /**
   * Starts as undefined, on which the computed fails just as it does on a number.
   */
  static readonly problematicObservable = observable.box<number>();

  /** Numbers have no such method. */
  static readonly problematicComputed = computed(() =>
    (DebugMenuSectionBugsnag.problematicObservable.get() as unknown as Problematic).problematicMethod(),
  );

  /**
   * Fails as a rejected promise after the sleep, not as a throw inside the press handler.
   */
  static async problematicAsyncMethod(): Promise<never> {
    await TimeUtils.sleep(kSecondInMillis);
    throw new Error('Throw Unhandled Promise Rejection');
  }

  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Bugsnag');
    this.addOptions(section, stores);
    return section;
  }

  private static addOptions(section: DebugMenuItemModel, { loggingService }: DebugMenuStores): void {
    const logError = (what: string, error: unknown) =>
      loggingService.error(`DebugMenuSectionBugsnag Handled ${what}`, error);

    section.addCellModel({
      title: 'Throw Unhandled Error',
      onPress: () => {
        throw new Error('Unhandled Error');
      },
    });
    section.addCellModel({
      title: 'Throw Unhandled Reaction Error',
      onPress: () => {
        // MobX runs the expression at once, catches its error and passes it to the reaction error
        // handlers, so the press itself does not throw. With the value still undefined, this
        // reaction fails here and again on the change to 1; on later taps 1 replaces 1, and it
        // fails once.
        reaction(
          () => this.problematicComputed.get(),
          () => {},
        );
        this.setProblematicValue();
      },
    });
    section.addCellModel({
      title: 'Throw Handled Error',
      onPress: () => {
        try {
          throw new Error('Handled Error');
        } catch (error) {
          logError('Error', error);
        }
      },
    });
    section.addCellModel({
      title: 'Throw Handled Reaction Error',
      onPress: () => {
        // Catching inside the expression keeps the error from MobX. The result is 0 after either
        // failure, so the effect has no change to run for.
        const readSafely = () => {
          try {
            return this.problematicComputed.get();
          } catch (error) {
            logError('Reaction Error', error);
            return 0;
          }
        };
        reaction(readSafely, () => {});
        this.setProblematicValue();
      },
    });
    section.addCellModel({
      title: 'Break MobX Strict Mode',
      onPress: () => {
        // Only what somebody observes is guarded.
        const stopObserving = autorun(() => this.problematicObservable.get());
        // Written outside an action, unlike in setProblematicValue. The autorun has to be alive at
        // this moment, so it is stopped afterwards.
        this.problematicObservable.set(1);
        stopObserving();
      },
    });
    section.addCellModel({
      title: 'Throw Unhandled Promise Rejection',
      // The promise is dropped without a handler, which makes its rejection an unhandled one.
      onPress: () => void this.problematicAsyncMethod(),
    });
  }

  private static setProblematicValue(): void {
    runInAction(() => this.problematicObservable.set(1));
  }
}
