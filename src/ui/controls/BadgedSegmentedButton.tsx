import { observer } from 'mobx-react-lite';
import type { StyleProp, ViewStyle } from 'react-native';
import { NewsBubble } from './BadgeBubble';
import { SegmentedButton, type SegmentedButtonProps } from './SegmentedButton';

interface BadgedSegmentedButtonProps extends SegmentedButtonProps {
  /** One for each segment; a missing one means no badge. */
  badgeCounts: readonly (number | undefined)[];
  badgeKey: string | null;
  badgeStyle?: StyleProp<ViewStyle>;
}

/** A segmented button that counts what waits behind each segment. */
export const BadgedSegmentedButton = observer(function BadgedSegmentedButton({
  badgeCounts,
  badgeKey,
  badgeStyle,
  ...props
}: BadgedSegmentedButtonProps) {
  const renderBadge = (index: number) => {
    const count = badgeCounts[index];
    if (count === undefined) return null;
    return <NewsBubble value={count} fontSize={15} style={[badgeStyle, { marginRight: 3 }]} badgeKey={badgeKey} />;
  };
  return <SegmentedButton {...props} itemRender={renderBadge} />;
});
