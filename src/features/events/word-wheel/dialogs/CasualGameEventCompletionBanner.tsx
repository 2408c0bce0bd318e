/*
 * Draws three centred lines, the text, the number and the word for completed, over the event's own
 * picture or over a plain plate. The kind of puzzle picks both the picture and the colours, and
 * the same lines serve both grounds.
 */
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, radii } from '@/ui/theme/tokens';
import { CasualGameEventColors } from '../featureColours';
import type { CasualGameEvent } from '../models/CasualGameEvent';

interface CasualGameEventCompletionBannerProps {
  readonly challenge: CasualGameEvent;
  readonly puzzleText: string;
  readonly puzzleNumber: number;
  readonly isBonusPuzzle: boolean;
}

const colours = CasualGameEventColors.puzzleCounter;

/** The puzzle that the player has just solved. Without a picture it is a plate in the colours of the puzzle's kind. */
export function CasualGameEventCompletionBanner({
  challenge,
  puzzleText,
  puzzleNumber,
  isBonusPuzzle,
}: CasualGameEventCompletionBannerProps) {
  // The kinds do not stand in for each other: a bonus puzzle without a bonus picture gets the
  // plate, even if the event has a standard picture.
  const picture = isBonusPuzzle ? challenge.bannerCompletedBonusImageSource : challenge.bannerCompletedImageSource;
  const color = isBonusPuzzle ? colours.bonusTextColor : colours.standardTextColor;
  const backgroundColor = isBonusPuzzle ? colours.bonusBackgroundColor : colours.standardBackgroundColor;
  // Made once for both returns below, so the text colour of the kind also applies on top of a
  // picture.
  const lines = (
    <>
      <FittingText numberOfLines={1} style={[styles.text, { color }]}>
        {puzzleText}
      </FittingText>
      <FittingText numberOfLines={1} style={[styles.number, isBonusPuzzle && styles.bonusNumber, { color }]}>
        {puzzleNumber}
      </FittingText>
      <FittingText numberOfLines={1} style={[styles.text, { color }]}>
        {loc('lrm3_casual_game_event_challenge_completed_capitalized')}
      </FittingText>
    </>
  );
  if (!picture) return <View style={[styles.plate, { backgroundColor }]}>{lines}</View>;
  return (
    <ImageBackground source={picture} resizeMode="contain" style={styles.picture}>
      {lines}
    </ImageBackground>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * Later styles win in the arrays above: a bonus number takes 42 instead of 48 from bonusNumber but
 * keeps the font and alignment of number. The picture's box is fixed, and "contain" fits other
 * proportions into it without cropping.
 */
const styles = StyleSheet.create({
  picture: { ...centred, width: 320, height: 139 },
  plate: { ...centred, width: 210, height: 112, borderRadius: radii.panel },
  text: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, textAlign: 'center' },
  number: { fontFamily: FontNames.museo900, fontSize: 48, lineHeight: 50, textAlign: 'center' },
  bonusNumber: { fontSize: 42, lineHeight: 46 },
});
