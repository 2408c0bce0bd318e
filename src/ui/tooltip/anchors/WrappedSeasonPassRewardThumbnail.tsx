import { type Ref, useImperativeHandle } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { BetterTouchableOpacity } from '../../controls/BetterTouchableOpacity';
import { featurePart } from '../../featurePart';
import type { AnchorHandle } from './AnchorHandle';

interface SeasonPassRewardThumbnailProps {
  reward: object;
  hideAdditionalRewards?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
}

/** The picture of what a level of the season pass gives: the season pass brings it. */
export const SeasonPassRewardThumbnail = featurePart<SeasonPassRewardThumbnailProps>('SeasonPassRewardThumbnail');

interface WrappedSeasonPassRewardThumbnailProps extends SeasonPassRewardThumbnailProps {
  onPressed?: (() => unknown) | undefined;
  ref?: Ref<AnchorHandle> | undefined;
}

/** The same as something that a tooltip can point at. */
export const WrappedSeasonPassRewardThumbnail = ({
  onPressed,
  ref,
  ...thumbnailProps
}: WrappedSeasonPassRewardThumbnailProps) => {
  useImperativeHandle(ref, () => ({ executeTooltip: () => onPressed?.() }));
  return (
    <BetterTouchableOpacity activeOpacity={0.5} onPress={() => onPressed?.()} style={thumbnailProps.style}>
      <SeasonPassRewardThumbnail {...thumbnailProps} />
    </BetterTouchableOpacity>
  );
};
