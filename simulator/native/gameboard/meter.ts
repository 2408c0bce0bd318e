import type { WordStrengthMeterGameboardRequest } from '@/core/bridge/WordStrengthMeterGameboardRequest';
import { raise } from '../RNAppBridge';
import { dataCache } from './dataCache';
import { openDialog } from './script';
import { tips } from './tips';

const tell = (request: WordStrengthMeterGameboardRequest): void => raise('WordStrengthMeterGameboardRequest', request);

const count = (call: string): void => tell({ action: 'makeTaxonomyCall', call });

/** The meter that rates the laid word. The script decides whether it is on. */
class Meter {
  press = (): void => {
    count('trackWordStrengthButtonTapped');
    if (!dataCache.now.GameboardWordStrengthMeterConfig?.isActive) return tell({ action: 'activate' });
    count('trackWordStrengthCountdownDialogOpened');
    return void openDialog('WordStrengthMeterCountdownDialog', {});
  };

  countWord = (isBest: boolean): void => tell({ action: 'countMoveMade', isMaxScore: isBest });

  noteIntroduced = (): void => {
    tell({ action: 'markFtue' });
    count('trackWordStrengthGameboardFtueSeen');
  };

  remind = (): void => {
    tips.show({ about: 'meter', text: 'meterIsOff' });
    tell({ action: 'setReminderViewTime' });
    count('trackWordStrengthReminderTooltipPresented');
  };
}

export const meter = new Meter();
