/*
 * Draws a round button with the next exclusive reward and a tag naming its level. It reads the
 * preview from the screen store itself and leaves the press to its parent. When the preview
 * changes, the observer draws the new one, or nothing if there is none.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../../claims/texts/claimTexts';
import { SeasonPathColors } from '../../featureColours';
import SeasonPassRewardThumbnail from '../SeasonPassRewardThumbnail';

/** The next exclusive reward ahead. A press leads to its level. */
export const SeasonPassSneakPeek = observer(function SeasonPassSneakPeek({ onPress }: { onPress: () => unknown }) {
  const preview = DependencyContainer.get(ScreenStoreTypes.SeasonPass).currentExclusivePreview;
  // Shows the first reward alone; an empty list gives undefined, and the button stays away.
  const [reward] = preview?.rewards ?? [];
  if (!preview || !reward) return null;
  // Levels count from 0 in the data and from 1 for players, so level 4 is shown as 5. The same
  // text is the tag and the label for screen readers.
  const level = sprintf(loc('season_pass_sneak_peek'), preview.level + 1);
  return (
    <BetterTouchableOpacity accessibilityLabel={level} debounceDuration={300} onPress={onPress} style={styles.whole}>
      <Piece
        face={SeasonPathColors.peek}
        back={SeasonPathColors.peekBack}
        depth={4}
        radius={kSize / 2}
        style={styles.disc}
      >
        <SeasonPassRewardThumbnail reward={reward} hideAdditionalRewards rawImageScale={0.5} />
      </Piece>
      <View style={styles.tag}>
        <FittingText numberOfLines={1} style={styles.level}>
          {level}
        </FittingText>
      </View>
    </BetterTouchableOpacity>
  );
});

/**
 * The disc's diameter; half of it as radius makes the circle. The whole is 13 higher, 79, so the
 * tag of 22 starts at 57 and covers the disc's lowest 9 points. The tag may grow to 80, which is 7
 * beyond the disc on either side.
 */
const kSize = 66;

const styles = StyleSheet.create({
  whole: { alignItems: 'center', width: kSize, height: kSize + 13 },
  disc: { width: kSize, height: kSize },
  tag: {
    position: 'absolute',
    bottom: 0,
    justifyContent: 'center',
    maxWidth: kSize + 14,
    height: 22,
    paddingHorizontal: 8,
    borderWidth: 1.5,
    borderColor: NeutralColors.white,
    borderRadius: 11,
    backgroundColor: SeasonPathColors.peek[1],
  },
  level: { fontFamily: FontNames.museo700, fontSize: 13, lineHeight: 17, color: NeutralColors.white },
});
