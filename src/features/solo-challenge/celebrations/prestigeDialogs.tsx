/*
 * Builds two introductions to the second ladder from one shared layout. Each dialog only looks up
 * its texts and hands them to Introduction, which splits them: the title, subtitle and button text
 * go to the overlay, the description and subtext to a single slide under the picture.
 */
import { StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { OverlayPaginatedSlides } from '@/ui/overlay/slides/OverlayPaginatedSlides';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { FastImageWithFallback } from '@/ui/pictures/FastImageWithFallback';
import { boxedGrowth } from '@/ui/platform/boxedText';
import { radii } from '@/ui/theme/tokens';
import '../texts/soloChallengeTexts';

/**
 * Handed to the slides as their height. The picture alone is 197 high.
 */
const kContentHeight = 263;

interface IntroductionProps {
  title: string;
  /**
   * Only the first of the two dialogs has one.
   */
  subtitle?: string;
  description: string;
  subtext: string;
  buttonText: string;
}

/**
 * What is left in texts is spread onto the overlay, so a new field in the props reaches the
 * overlay too unless it is taken out here.
 */
const Introduction = ({ description, subtext, ...texts }: IntroductionProps) => {
  const { prestigeFTUEImageUrl } = DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon);
  // A function, since the slide takes its content as something to render. The scale undoes the
  // growth of the box around it: with a growth of 1.25 it would be 0.8, and the picture would keep
  // its designed size.
  const picture = () => (
    <FastImageWithFallback
      source={{ uri: prestigeFTUEImageUrl }}
      fallbackSource={Images.image_solo_expert_ladder}
      style={[styles.picture, { transform: [{ scale: 1 / boxedGrowth() }] }]}
    />
  );
  return (
    <StandardOverlay
      {...texts}
      forceFlow
      middleContent={
        <OverlayPaginatedSlides
          contentHeight={kContentHeight}
          slides={[{ content: picture, slideBodyText: description, subtext }]}
        />
      }
    />
  );
};

/** The event has a second ladder, for those who reach the top of the first. */
export const SoloChallengePrestigeFTUEDialog = () => (
  <Introduction
    title={loc('solo_challenge_prestige_ftue_title')}
    subtitle={loc('solo_challenge_prestige_ftue_subtitle')}
    description={loc('solo_challenge_prestige_ftue_description')}
    subtext={loc('solo_challenge_prestige_ftue_subtext')}
    buttonText={loc('solo_challenge_prestige_ftue_cta')}
  />
);

/** The second ladder is open. */
export const SoloChallengePrestigeLadderFTUEDialog = () => (
  <Introduction
    title={loc('solo_challenge_prestige_ladder_ftue_title')}
    description={loc('solo_challenge_prestige_ladder_ftue_description')}
    subtext={loc('solo_challenge_prestige_ladder_ftue_subtext')}
    buttonText={loc('solo_challenge_prestige_ladder_ftue_cta')}
  />
);

const styles = StyleSheet.create({
  picture: { width: 267, height: 197, resizeMode: 'contain', borderRadius: radii.card },
});
