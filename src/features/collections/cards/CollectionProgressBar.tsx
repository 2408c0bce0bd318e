/*
 * Draws a collection's progress towards its capstone as a bar with a count on top. The figure
 * comes from the store's unlock moments and not from the items directly, and bar, text and colour
 * all use that one value, so they cannot disagree. Colours come from the collection's theme.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { rightwards } from '@/ui/theme/linearGradient';
import { CollectionColors } from '../featureColours';
import type { CollectionModel } from '../models/CollectionModel';

interface CollectionProgressBarProps {
  collection: CollectionModel | undefined;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** How much of a collection the player has. It moves once the lock of what is new has opened. */
export const CollectionProgressBar = observer(function CollectionProgressBar({
  collection,
  fontSize = 13,
  style,
}: CollectionProgressBarProps) {
  const { moments } = DependencyContainer.get(ScreenStoreTypes.Collections);
  // Callers may render the bar before they have a collection; it then takes up no room.
  if (!collection) return null;
  const { capstoneUnlockGoal: goal, collectionThemeConfig: colours } = collection;
  const progress = moments.shownProgress(collection);
  const { end, start } = colours.progressBarFill;
  // Below the goal the start colour is given twice, at 0 and at 0.8, so the fill stays even for
  // the first 80 percent and blends into the end colour over the rest. At the goal there is one
  // colour, and the slice below cuts the locations to [0], because each colour needs exactly one.
  const fill = progress === goal ? [colours.progressBarFillComplete] : [start, start, end];
  return (
    <ProgressBar
      enableAnimation
      progress={progress}
      goal={goal}
      renderBar={() => (
        <Gradient colors={fill} locations={[0, 0.8, 1].slice(0, fill.length)} {...rightwards} style={styles.fill} />
      )}
      renderText={() => (
        <FittingText numberOfLines={1} style={[styles.count, { fontSize, lineHeight: fontSize + 4 }]}>
          {`${progress} / ${goal}`}
        </FittingText>
      )}
      style={[styles.track, { backgroundColor: colours.progressBarBackground }, style]}
    />
  );
});

const styles = StyleSheet.create({
  track: { height: 20 },
  fill: { width: '100%', height: '100%' },
  count: {
    fontFamily: FontNames.museo700,
    paddingHorizontal: 8,
    borderRadius: 8,
    color: NeutralColors.white,
    backgroundColor: CollectionColors.count,
  },
});
