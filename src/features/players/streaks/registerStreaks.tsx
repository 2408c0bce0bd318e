import { compareStructural, computed } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { boardData, boardDialogs, RNDialogName } from '@/features/board';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { scheduledPopups, ScheduledPopupLocalConfig } from '@/ui/popups/ScheduledPopupLocalConfig';
import type { BoardStreakDialogProps } from './BoardStreakDialog';
import { experimentDefaults } from './experimentDefaults';
import { StreaksUIStore } from './StreaksUIStore';
// The inbox shows a message about streaks long after the introduction.
import './texts/streakTexts';

const streaks = () => DependencyContainer.get(ScreenStoreTypes.Streaks);
const board = () => DependencyContainer.get(ScreenStoreTypes.Gameboard);
const gamesWithStreaks: readonly (GameType | undefined)[] = [GameType.Classic, GameType.FastPlay];

/** Equal data is no news for the board, however often the clock has been read. */
const streaksData = computed(() => streaks().getGameboardStreaksDataForUser(board().attachedGame?.opponent?.id ?? 0), {
  equals: compareStructural,
});

/** The days that two players have played in a row. */
export function registerStreaks(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ScreenStoreTypes.Streaks, StreaksUIStore);
  boardData.register({
    streaksDataModel: {
      value: () => streaksData.get(),
      isWanted: () => gamesWithStreaks.includes(board().attachedGameType) && Boolean(board().attachedGame?.opponent),
    },
  });
  boardDialogs.register<BoardStreakDialogProps>({
    name: RNDialogName.RNStreaksDialogForOponent,
    load: () => import('./BoardStreakDialog'),
    takes: ['userId'],
  });
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.StreaksFTUE,
      config: { Frequency: PopupFrequency.LifeTime, ViewCap: 1 },
      shouldShow: async () => {
        await streaks().whenInitialized;
        return streaks().isNewToStreaks;
      },
      show: async () => {
        const introduction = await loadedAtHome(import('./showStreaksIntroduction'));
        return introduction ? introduction.showStreaksIntroduction() : false;
      },
    }),
  );
}
