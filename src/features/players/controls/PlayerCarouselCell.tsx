/*
 * Shows a player's picture, some optional details over its lower edge, the name, and a button
 * beneath. The upper part and the button have separate press handlers. The button's props are
 * gathered from the rest of the cell's props and passed on together, with or without a pulsing
 * wrapper around it. The tooltip variant wraps the same cell.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import type { UserModel } from '../models/UserModel';

/** With the gap beside it. */
export const kPlayerCarouselItemWidth = 115;
/** Below the cells, for the backs of their buttons. */
export const kBottomSpacing = 8;

/**
 * Fits the cell: of its width of 115, the side padding of 4 each leaves 107.
 */
const kPicture = 96;

interface PlayerCarouselCellProps {
  readonly item: UserModel;
  readonly ctaButtonTitle: string;
  readonly onPress: () => void;
  readonly onCtaPress: () => void;
  readonly playerInfoRender?: ((user: UserModel) => ReactNode) | undefined;
  /**
   * The event that the pulse wrapper is keyed to. Without it the button is drawn with no wrapper
   * at all.
   */
  readonly pulseAnimationEvent?: string | undefined;
  readonly isToActOn?: boolean | undefined;
  readonly uxcEnabled?: boolean | undefined;
}

/** A player with a button of their own. */
export const PlayerCarouselCell = observer(function PlayerCarouselCell({
  item,
  onPress,
  playerInfoRender,
  pulseAnimationEvent,
  ...button
}: PlayerCarouselCellProps) {
  // The box for the details keeps its height of 28 even when playerInfoRender is absent or returns
  // nothing, so the names of neighbouring cells stay on one line.
  return (
    <View style={styles.cell}>
      <BetterTouchableOpacity accessibilityLabel={item.displayName} onPress={onPress} style={styles.player}>
        <Avatar user={item} size={kPicture} />
        <View style={styles.info}>{playerInfoRender?.(item)}</View>
        <FittingText numberOfLines={1} style={styles.name}>
          {item.displayName}
        </FittingText>
      </BetterTouchableOpacity>
      {pulseAnimationEvent ? (
        <PulseAnimationWrapper eventKey={pulseAnimationEvent} pulseColor={PrimaryColors.denim} borderRadius={16}>
          <ActionButton {...button} />
        </PulseAnimationWrapper>
      ) : (
        <ActionButton {...button} />
      )}
    </View>
  );
});

type ActionButtonProps = Pick<PlayerCarouselCellProps, 'ctaButtonTitle' | 'onCtaPress' | 'isToActOn' | 'uxcEnabled'>;

/**
 * The defaults also apply to props passed as undefined, as the carousel does when its caller
 * leaves them out: the button is then the standard one in its secondary look. The capsule has no
 * second look, so isToActOn changes nothing there.
 */
const ActionButton = ({ ctaButtonTitle, onCtaPress, isToActOn = false, uxcEnabled = true }: ActionButtonProps) =>
  uxcEnabled ? (
    <StandardPrimaryButton
      buttonSize="small"
      buttonType={isToActOn ? 'Primary' : 'Secondary'}
      disableUpperCasing
      onPress={onCtaPress}
    >
      {ctaButtonTitle}
    </StandardPrimaryButton>
  ) : (
    <CapsuleButton title={ctaButtonTitle} onPress={onCtaPress} style={styles.capsule} />
  );

/**
 * Made once, at module level. Wrapping during a render would give a new component type each time,
 * and React would mount the cell afresh.
 */
export const PlayerCarouselCellWithTooltip = withTooltip(PlayerCarouselCell);

const styles = StyleSheet.create({
  cell: { alignItems: 'center', width: kPlayerCarouselItemWidth, gap: 8 },
  player: { alignItems: 'center', width: '100%', paddingHorizontal: 4 },
  /** Lies over the picture's lower edge. */
  info: { height: 28, marginTop: -18 },
  name: { marginTop: 2, fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: NeutralColors.quillInk },
  capsule: { position: 'relative' },
});
