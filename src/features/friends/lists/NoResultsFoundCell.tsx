/*
 * Shows a card saying that a search found nobody, with a button to try another name. The cell
 * keeps no state of its own: the searched text comes in as a prop, and a press goes straight back
 * to the parent. The parent can also be told when the card mounts.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, MainColors, NeutralColors, radii } from '@/ui/theme/tokens';
import '../texts/friendsTexts';

interface NoResultsFoundCellProps {
  readonly searchResult: string;
  readonly onTryDifferentUsernamePressed: () => void;
  readonly onMount?: () => void;
}

/** Nobody has a name like this. */
export const NoResultsFoundCell = observer(function NoResultsFoundCell({
  searchResult,
  onTryDifferentUsernamePressed,
  onMount,
}: NoResultsFoundCellProps) {
  // onMount may be missing; the optional call then does nothing.
  useMountEffect(() => onMount?.());
  return (
    <View style={styles.cell}>
      <Image source={Images.image_nobody} resizeMode="contain" style={styles.picture} />
      <FittingText numberOfLines={1} minimumFontScale={0.7} ellipsizeMode="tail" style={styles.text}>
        {sprintf(loc('lrm3_social_no_results_found'), searchResult)}
      </FittingText>
      <CapsuleButton
        title={loc('lrm3_social_try_different_username')}
        borderRadius={16}
        onPress={onTryDifferentUsernamePressed}
        style={styles.button}
        titleStyle={styles.buttonTitle}
      />
    </View>
  );
});

/**
 * The height is fixed: the picture, the button and two gaps take 76 + 32 + 24 = 132 of the 185
 * points, which leaves 53 for the message. A message of several lines could outgrow the card, so
 * it keeps to one, shrinks to 70% at most and is then cut at its end.
 */
const styles = StyleSheet.create({
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    height: 185,
    paddingHorizontal: 16,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
  },
  picture: { width: 76, height: 76 },
  text: { ...Fonts.label2, width: '100%', textAlign: 'center', color: NeutralColors.quillInk },
  button: { position: 'relative', minWidth: 208, height: 32, paddingHorizontal: 16 },
  buttonTitle: { fontFamily: FontNames.museo700 },
});
