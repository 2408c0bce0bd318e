/*
 * Asks players to confirm that they give up a game, and shows what they would lose. The state of
 * their win streak picks the art, the message and the title. Either button stores its answer as
 * the dialog's result, true for resigning and false for going on, and then reports it to
 * analytics. The dialog itself does not end the game; that is left to whoever reads the result.
 */
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { useDismissAtEnd } from '@/features/board/later';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import type { SoloBoardDialogs } from '../board/boardRequests';
import { SoloBotAvatar } from '../controls/SoloBotAvatar';
import { SoloChallengeStreakState } from '../models/winStreak';
import { SoloChallengeStreakBrokenComponent } from '../streaks/SoloChallengeStreakBrokenComponent';
import { DialogStreak } from '../streaks/SoloChallengeStreakProgress';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import '../texts/soloChallengeTexts';

type ResignProps = SoloBoardDialogs['SoloChallengeResignDialog']['props'];

/**
 * Used both as the portrait's size and as the height that the dialog is told for its art, so the
 * two stay equal.
 */
const kArtHeight = 90;

/** Asks before a game is given up, and says what goes with it. */
const SoloChallengeResignDialog = observer(({ challengeId, goalIndex }: ResignProps) => {
  const dialogController = useDialogController();
  useDismissAtEnd();
  const { attachedGame } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const common = DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon);
  const series = common.selectStoreByChallengeId(challengeId);
  const { currentChallengeSequence, streakState, streakTileBonusPoints } = series.soloChallengeStore;
  const ladder = currentChallengeSequence?.findSoloChallengeById(challengeId);
  // An empty name counts as missing here, hence || and not ??. The opponent of the attached game
  // steps in then, and an empty text if there is none either.
  const bot = series.getSoloBotDisplayName(goalIndex, ladder) || (attachedGame?.opponent?.displayName ?? '');
  // Active and InProgress both count as a streak to lose. This decides the title alone; art and
  // message come from the table below.
  const breaksStreak = streakState !== SoloChallengeStreakState.Inactive;
  // Looked up by state, and its art and message are read without a check, so a new streak state
  // needs an entry here.
  const loss = {
    [SoloChallengeStreakState.Active]: {
      art: <SoloChallengeStreakBrokenComponent tileBonus={streakTileBonusPoints} />,
      message: loc('solo_challenge_resign_description_streaks_active'),
    },
    [SoloChallengeStreakState.InProgress]: {
      art: <DialogStreak showWarning multiType={common.getTypeByChallengeId(challengeId)} />,
      message: loc('solo_challenge_resign_description_streaks_progress'),
    },
    [SoloChallengeStreakState.Inactive]: {
      art: <SoloBotAvatar challengeId={challengeId} goalIndex={goalIndex} size={kArtHeight} />,
      message: sprintf(loc('solo_challenge_resign_description_default'), bot),
    },
  }[streakState];
  // Called while rendering, it returns the handler for one button. answer(false) gives a handler
  // that sets the result to false and reports Taxonomy.cancel.
  const answer = (resigns: boolean) => () => {
    dialogController?.setResult(resigns);
    const level = series.soloChallengeStore.getAbsoluteEventAndLevelString(goalIndex, challengeId);
    const verb = resigns ? Taxonomy.resign : Taxonomy.cancel;
    SoloChallengeTaxonomy.trackStreaksResignAction(verb, level, series.soloChallengeStore.multiSoloChallengeType);
  };
  return (
    <StandardDialog
      forceFlow
      topOverflowContent={loss.art}
      topOverflowContentHeight={kArtHeight}
      title={loc(breaksStreak ? 'solo_challenge_break_streak' : 'solo_challenge_resign_game')}
      message={loss.message}
      buttonText={loc('solo_challenge_resign')}
      onPress={answer(true)}
      secondaryButtonText={loc('solo_challenge_cancel')}
      onPressSecondary={answer(false)}
    />
  );
});
export default SoloChallengeResignDialog;
