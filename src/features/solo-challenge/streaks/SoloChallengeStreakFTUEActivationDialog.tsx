/*
 * Builds the dialog that tells a player the streak is now active. The numbers come from the store
 * of one kind of ladder, and the ring on top reads the same store, so texts and ring agree.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { DialogStreak } from './SoloChallengeStreakProgress';
import { StreakFilm } from './StreakFilm';
import '../texts/soloChallengeTexts';

interface ActivationProps {
  multiType: SoloChallengeMultiType;
}

/** From now on the player's streak brings points. */
export const SoloChallengeStreakFTUEActivationDialog = observer(({ multiType }: ActivationProps) => {
  const common = DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon);
  // The title takes maxStreak; the message takes the tile count first and the points second. This
  // order has to fit the placeholders in the texts, since sprintf gets bare values without names.
  const { maxStreak, streakTileBonusCount, streakTileBonusPoints } = common.getStoreByMultiType(multiType);
  return (
    <StandardDialog
      forceFlow
      topOverflowContent={<DialogStreak multiType={multiType} />}
      title={sprintf(loc('solo_challenge_streaks_activation_title'), maxStreak)}
      message={sprintf(loc('solo_challenge_streaks_activation_message'), streakTileBonusCount, streakTileBonusPoints)}
      middleContent={<StreakFilm>{loc('solo_challenge_streaks_info_description_active')}</StreakFilm>}
      buttonText={loc('lrm3_solo_series_great')}
    />
  );
});
