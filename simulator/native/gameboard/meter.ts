import type { WordStrengthMeterGameboardRequest } from '@/core/bridge/WordStrengthMeterGameboardRequest';
import { raise } from '../RNAppBridge';
import { dataCache } from './dataCache';
import { openDialog } from './script';

const tell = (request: WordStrengthMeterGameboardRequest): void => raise('WordStrengthMeterGameboardRequest', request);

const count = (call: string): void => tell({ action: 'makeTaxonomyCall', call });

/** Says for a moment that there is a meter. */
export type Hint = 'meterIsNew' | 'meterIsOff';
const kHintTime = 6000;

/** The meter that rates the laid word. The script decides whether it is on. */
class Meter {
  hint: Hint | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private readonly listeners = new Set<() => void>();

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  press = (): void => {
    this.show(undefined);
    count('trackWordStrengthButtonTapped');
    if (!dataCache.now.GameboardWordStrengthMeterConfig?.isActive) return tell({ action: 'activate' });
    count('trackWordStrengthCountdownDialogOpened');
    return void openDialog('WordStrengthMeterCountdownDialog', {});
  };

  countWord = (isBest: boolean): void => tell({ action: 'countMoveMade', isMaxScore: isBest });

  introduce = (): void => {
    this.show('meterIsNew');
    tell({ action: 'markFtue' });
    count('trackWordStrengthGameboardFtueSeen');
  };

  remind = (): void => {
    this.show('meterIsOff');
    tell({ action: 'setReminderViewTime' });
    count('trackWordStrengthReminderTooltipPresented');
  };

  private show(hint: Hint | undefined): void {
    clearTimeout(this.timer);
    this.hint = hint;
    for (const listener of this.listeners) listener();
    if (hint) this.timer = setTimeout(() => this.show(undefined), kHintTime);
  }
}

export const meter = new Meter();
