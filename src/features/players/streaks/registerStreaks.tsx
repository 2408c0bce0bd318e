import { compareStructural, computed } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { registerExperimentDefaults } from '@/core/experiments/ExperimentDefaults';
import { loadedWithTexts } from '@/core/text/translations';
import { registerBoardData } from '@/features/board';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { registerScheduledPopups, ScheduledPopupLocalConfig } from '@/ui/popups/ScheduledPopupLocalConfig';
import { experimentDefaults } from './experimentDefaults';
import { StreaksUIStore } from './StreaksUIStore';

const streaks = () => DependencyContainer.get(ScreenStoreTypes.Streaks);
const board = () => DependencyContainer.get(ScreenStoreTypes.Gameboard);
const gamesWithStreaks: readonly (GameType | undefined)[] = [GameType.Classic, GameType.FastPlay];

/** Equal data is no news for the board, however often the clock has been read. */
const boardData = computed(() => streaks().getGameboardStreaksDataForUser(board().attachedGame?.opponent?.id ?? 0), {
  equals: compareStructural,
});

/** The days that two players have played in a row. */
export function registerStreaks(): void {
  registerExperimentDefaults(experimentDefaults);
  DependencyContainer.bind(ScreenStoreTypes.Streaks, StreaksUIStore);
  registerBoardData({
    streaksDataModel: {
      value: () => boardData.get(),
      isWanted: () => gamesWithStreaks.includes(board().attachedGameType) && Boolean(board().attachedGame?.opponent),
    },
  });
  registerScheduledPopups(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.StreaksFTUE,
      config: { Frequency: PopupFrequency.LifeTime, ViewCap: 1 },
      shouldShow: async () => {
        await streaks().whenInitialized;
        return streaks().isNewToStreaks;
      },
      show: async () => {
        const { showStreaksIntroduction } = await loadedWithTexts(import('./showStreaksIntroduction'));
        showStreaksIntroduction();
      },
    }),
  );
}
