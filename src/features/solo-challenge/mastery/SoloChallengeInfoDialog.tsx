/*
 * Builds the welcome dialog from fixed texts and pictures. The only value put into a text is the
 * number of strengths, 5, which sprintf sets into the message; it has to match the levels that
 * bots really have.
 */
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { DialogBodyText } from '@/ui/dialog/standard/dialogTexts';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import './texts/masteryTexts';
import '../texts/soloChallengeTexts';

/** From very easy to very hard. */
const kStrengths = 5;

/** Greets players who have never seen a ladder. */
export const SoloChallengeInfoDialog = () => {
  // Counted on mount, so a dialog that renders again is still one view. The press on the button is
  // counted separately.
  useMountEffect(() => SoloChallengeTaxonomy.trackFTUEDialogView());
  return (
    <StandardDialogWithHeader
      headerImage={Images.bg_pattern_solo_series}
      subtitle={loc('lrm3_solo_series_welcome_to')}
      title={loc('lrm3_solo_series')}
      topOverflowContent={<Image source={Images.event_ladder} style={styles.climber} />}
      middleContent={<DialogBodyText>{sprintf(loc('lrm3_solo_series_info_dialog'), kStrengths)}</DialogBodyText>}
      buttonText={loc('lrm3_solo_series_great')}
      onPress={SoloChallengeTaxonomy.trackFTUEDialogClick}
    />
  );
};

/**
 * The picture is scaled to fit whole into a square of 130 points, whatever its own proportions.
 */
const styles = StyleSheet.create({ climber: { width: 130, height: 130, resizeMode: 'contain' } });
