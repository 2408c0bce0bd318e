/*
 * Presents a short-lived ladder with its picture, its name and a countdown, and offers the way to
 * it. showFlashLadder reports the view, shows the dialog and waits until it is gone. A press on
 * the button reports a click and goes to the ladder; closing it in another way reports nothing
 * more here.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { ChallengeCountdown } from '@/features/challenges';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { NeutralColors } from '@/ui/theme/tokens';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import { soloBots } from '../stores/soloBots';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import './texts/flashTexts';

interface FlashSoloChallengeAvailableDialogProps {
  flashSoloChallengeSequence: SoloChallengeSequence;
  /**
   * The return value is not used, hence unknown.
   */
  onPress: () => unknown;
}

/** A ladder of a few days introduces itself. */
const FlashSoloChallengeAvailableDialog = ({
  flashSoloChallengeSequence: sequence,
  onPress,
}: FlashSoloChallengeAvailableDialogProps) => {
  // Number of goals and first bot in the message are those of this ladder, while picture, title
  // and countdown belong to the whole sequence. Picture and title have fallbacks for a sequence
  // that brings none.
  const { latestUnlockedLadder: ladder } = sequence;
  return (
    <StandardDialog
      topOverflowContent={
        <Image
          source={sequence.upsellDialogImageUrl ?? Images.event_ladder}
          resizeMode="contain"
          style={styles.picture}
        />
      }
      title={sequence.eventName ?? loc('flash_solo_challenge_available_notification_fallback_title')}
      message={sprintf(loc('flash_ladder_message'), ladder.numberOfGoals, soloBots.nameOf(0, ladder))}
      middleContent={
        <View style={styles.clock}>
          <ChallengeCountdown
            darkClock
            hideClock={false}
            challengeModel={sequence.challengeModel}
            textStyle={styles.time}
          />
        </View>
      }
      buttonText={loc('flash_ladder_button')}
      onPress={onPress}
    />
  );
};

/** Settles once the dialog is closed. */
export async function showFlashLadder(series: SoloChallengeUIStore, sequence: SoloChallengeSequence): Promise<void> {
  // Runs on the button alone. The click is reported before the navigation starts.
  const open = () => {
    SoloChallengeTaxonomy.trackFlashSoloChallengeUpsellEvent(Taxonomy.clicked, sequence);
    series.navigateToLadder();
  };
  SoloChallengeTaxonomy.trackFlashSoloChallengeUpsellEvent(Taxonomy.viewed, sequence);
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <FlashSoloChallengeAvailableDialog flashSoloChallengeSequence={sequence} onPress={open} />
  ));
  // Waiting here lets a caller line up whatever comes next. The promise carries no answer, so a
  // press and a plain close look the same to the caller.
  await dialog.whenDismissed;
}

const styles = StyleSheet.create({
  picture: { width: 130, height: 130, borderRadius: 20 },
  clock: { alignItems: 'center', marginBottom: 8 },
  time: { fontSize: 15, color: NeutralColors.slate },
});
