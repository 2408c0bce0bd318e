/*
 * Tells players that a bot has no stars left to give. The portrait is found by the ladder's id and
 * the goal's index, and the three lit stars below it are fixed, not read from the goal. So whoever
 * shows the dialog has to know that all stars are earned.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { AvatarSize } from '@/ui/theme/tokens';
import { SoloBotAvatar } from '../controls/SoloBotAvatar';
import type { SoloChallenge } from '../models/SoloChallenge';
import '../texts/soloChallengeTexts';

interface SoloChallengeMasteryEarnedDialogProps {
  goalIndex: number;
  challenge: SoloChallenge;
}

/** The player has all stars of this bot already. */
export const SoloChallengeMasteryEarnedDialog = ({ challenge, goalIndex }: SoloChallengeMasteryEarnedDialogProps) => (
  <StandardDialog
    topOverflowContent={
      <View style={styles.art}>
        <SoloBotAvatar challengeId={challenge.challengeModel.id} goalIndex={goalIndex} size={AvatarSize.Large} />
        <View style={styles.stars}>
          {[0, 1, 2].map(place => (
            <Image key={place} source={Images.icon_star_mastery_small_on} style={styles.star} />
          ))}
        </View>
      </View>
    }
    topOverflowContentHeight={AvatarSize.Large}
    title={loc('lrm3_solo_series_mastery_earned_dialog_title')}
    message={loc('lrm3_solo_series_mastery_earned_dialog_text')}
    buttonText={loc('lrm3_solo_series_mastery_earned_dialog_button')}
  />
);

/**
 * The stars are 32 high and pulled up by 22, so 10 of them reach below the portrait. The bottom
 * margin of -10 takes that rest out of the layout, and the art stays as high as the
 * AvatarSize.Large that the dialog is told.
 */
const styles = StyleSheet.create({
  art: { alignItems: 'center' },
  // They hang on the portrait's lower edge.
  stars: { flexDirection: 'row', marginTop: -22, marginBottom: -10 },
  star: { width: 32, height: 32, marginHorizontal: 2, resizeMode: 'contain' },
});
