import { type Ref, useImperativeHandle } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { BetterTouchableOpacity } from '../../controls/BetterTouchableOpacity';
import { featurePart } from '../../featurePart';
import type { AnchorHandle } from './AnchorHandle';

interface SeasonPassRewardThumbnailProps {
  reward: object;
  hideAdditionalRewards?: boolean | undefined;
  /** The picture's size, beside that of others. */
  rawImageScale?: number | undefined;
  /** How wide the picture of a reward is that holds more than it, in points. */
  additionalRewardResize?: number | undefined;
  style?: StyleProp<ViewStyle>;
}

/** The picture of what a level of the season pass gives: the season pass brings it. */
export const SeasonPassRewardThumbnail = featurePart<SeasonPassRewardThumbnailProps>('SeasonPassRewardThumbnail');

interface WrappedSeasonPassRewardThumbnailProps extends SeasonPassRewardThumbnailProps {
  onPressed?: (() => unknown) | undefined;
  accessibilityLabel?: string | undefined;
  ref?: Ref<AnchorHandle> | undefined;
}

/** The same as something that a tooltip can point at. `style` lays out the area around the picture that can be pressed. */
export const WrappedSeasonPassRewardThumbnail = ({
  accessibilityLabel,
  onPressed,
  ref,
  style,
  ...thumbnailProps
}: WrappedSeasonPassRewardThumbnailProps) => {
  useImperativeHandle(ref, () => ({ executeTooltip: () => onPressed?.() }));
  return (
    <BetterTouchableOpacity
      activeOpacity={0.5}
      accessibilityLabel={accessibilityLabel}
      onPress={() => onPressed?.()}
      style={style}
    >
      <SeasonPassRewardThumbnail {...thumbnailProps} />
    </BetterTouchableOpacity>
  );
};
