import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import '@/ui/texts/uiTexts';
import type { DailyChallengeSurfacingContext } from '../dailyWords';
import '../texts/dailyTexts';
import { DailyChallengeWatchToEarnDialog } from './DailyChallengeWatchToEarnDialog';

const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

export const showLoading = () => dialogUIStore().show(() => <LoadingSpinnerDialog />);

/** Answers whether the player wants to see a film. */
export async function offerFilm(surfacingContext: DailyChallengeSurfacingContext): Promise<boolean> {
  const dialog = dialogUIStore().show<boolean>(() => (
    <DailyChallengeWatchToEarnDialog surfacingContext={surfacingContext} onPress={() => dialog.setResult(true)} />
  ));
  await dialog.whenDismissed;
  return dialog.result === true;
}

export const tellNewDay = (lastPoints: number): void =>
  DependencyContainer.get(ScreenStoreTypes.InlineNotification).showInlineNotification({
    kind: 'owed',
    uniqueIdentifier: 'DailyChallengeNewDay',
    renderContent: () => (
      <DefaultInlineNotification
        title={loc('daily_challenge_new_day_title')}
        message={sprintf(loc('daily_challenge_new_day_message'), numberText(lastPoints))}
        renderLeftDecoration={() => <Image source={Images.icon_daily_word_play} style={{ width: 46, height: 46 }} />}
      />
    ),
    showClose: true,
  });

// The dialogs below settle when the player has closed them.

export const tellNoFilms = (): Promise<void> =>
  dialogUIStore().show(() => (
    <StandardDialog message={loc('nadwp_w2e_limit_reached')} buttonText={loc('nadwp_w2e_limit_reached_okay')} />
  )).whenDismissed;

/** The player has played all, or they have not come. */
export const tellNoBoards = (areAllPlayed: boolean): Promise<void> => {
  const kind = areAllPlayed ? 'over' : 'missing';
  return dialogUIStore().show(() => (
    <StandardDialog
      title={loc(`daily_challenge_${kind}_title`)}
      message={loc(`daily_challenge_${kind}_message`)}
      buttonText={loc('dialog_ok')}
    />
  )).whenDismissed;
};
