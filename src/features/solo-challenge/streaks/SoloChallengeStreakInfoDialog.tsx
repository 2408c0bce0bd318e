/*
 * Explains the win streak of one kind of ladder in a dialog with the ring on top. The streak's
 * state chooses between two sets of texts, one for an active streak and one for any other state,
 * and the store's numbers are filled into them.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { SoloChallengeStreakState } from '../models/winStreak';
import { DialogStreak } from './SoloChallengeStreakProgress';
import { StreakFilm } from './StreakFilm';
import '../texts/soloChallengeTexts';

/** Says what wins in a row bring, and how far the player is. */
export const SoloChallengeStreakInfoDialog = observer(({ multiType }: { multiType: SoloChallengeMultiType }) => {
  const common = DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon);
  const { maxStreak, streakState, streakTileBonusCount, streakTileBonusPoints } = common.getStoreByMultiType(multiType);
  // Goes onto the text's key: 2 points lead to
  // solo_challenge_streaks_info_subtitle_active_plural_points, 1 point to the key without the
  // ending. Both forms of a key need a text.
  const ending = streakTileBonusPoints > 1 ? '_plural_points' : '';
  // The active message takes count, then points; the other set's description takes points, then
  // count. Each order has to fit its own text, so the two calls can't be made alike without
  // changing the texts.
  const texts =
    streakState === SoloChallengeStreakState.Active
      ? {
          title: loc('solo_challenge_streaks_info_title_active'),
          message: sprintf(
            loc(`solo_challenge_streaks_info_subtitle_active${ending}`),
            streakTileBonusCount,
            streakTileBonusPoints,
          ),
          description: loc('solo_challenge_streaks_info_description_active'),
        }
      : {
          title: loc('solo_challenge_streaks_info_title'),
          message: sprintf(loc('solo_challenge_streaks_info_subtitle'), maxStreak),
          description: sprintf(
            loc(`solo_challenge_streaks_info_description${ending}`),
            streakTileBonusPoints,
            streakTileBonusCount,
          ),
        };
  return (
    <StandardDialog
      forceFlow
      topOverflowContent={<DialogStreak multiType={multiType} />}
      title={texts.title}
      message={texts.message}
      middleContent={<StreakFilm>{texts.description}</StreakFilm>}
      buttonText={loc('dialog_ok')}
    />
  );
});
