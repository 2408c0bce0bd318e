/*
 * Draws one sticker as a cell that can be pressed, either to choose it or to be refused. Normally
 * the press runs through usePressThenDismiss, whose callback puts the sticker's id in the dialog's
 * result. In the "invalid" flow the press is counted and the cell shakes instead, and the result
 * stays as it was.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ShakeAnimation, type ShakeAnimationHandle } from '@/ui/animation/ShakeAnimation';
import { TouchableScale } from '@/ui/controls/TouchableScale';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { usePressThenDismiss } from '@/ui/dialog/standard/usePressThenDismiss';
import { NeutralColors } from '@/ui/theme/tokens';
import { Sticker } from '../controls/Sticker';
import type { StickerModel } from '../models/StickerModel';
import { StickersTaxonomy } from '../StickersTaxonomy';
import type { StickersFlow } from './StickersDrawerTooltipUtils';

interface StickersDrawerCellProps {
  sticker: StickerModel;
  selected?: boolean;
  flow?: StickersFlow | undefined;
  onPressIn?: (() => void) | undefined;
  style?: StyleProp<ViewStyle>;
}

/**
 * Used twice: as the touchable's feedback while a sticker can be chosen, and as the config of the
 * shake animation. A refused cell sets the touchable's own opacity and scale to 1.
 */
const kPressed = { duration: 100, toOpacity: 0.6, toScale: 0.9 };

/** A sticker to choose. Without a word on the board it shakes its head. */
export const StickersDrawerCell = observer(function StickersDrawerCell(props: StickersDrawerCellProps) {
  const { sticker, selected = false, onPressIn, style } = props;
  // Only the exact value "invalid" refuses; a missing flow or any other name lets the player
  // choose.
  const isRefused = props.flow === 'invalid';
  const shake = useRef<ShakeAnimationHandle>(null);
  const controller = useDialogController();
  // The result is a new object with the id alone; nothing from an earlier result is carried over.
  const choose = usePressThenDismiss(() => controller?.setResult({ selectedStickerId: sticker.stickerId }));
  const refuse = () => {
    StickersTaxonomy.trackStickerSelectNoWordPlaced(sticker.stickerId);
    shake.current?.startAnimation();
  };
  return (
    <TouchableScale
      accessibilityLabel={sticker.displayName}
      accessibilityState={{ selected }}
      useHighlightWrapper
      underlayColor={isRefused ? 'transparent' : NeutralColors.downFeather}
      activeOpacity={isRefused ? 1 : kPressed.toOpacity}
      scale={isRefused ? 1 : kPressed.toScale}
      wrapperStyle={styles.fill}
      onPressIn={onPressIn}
      onPress={isRefused ? refuse : () => choose()}
      style={[styles.cell, selected && styles.selected, style]}
    >
      <ShakeAnimation ref={shake} scaleAndOpacityConfig={kPressed}>
        <Sticker sticker={sticker} style={styles.sticker} />
      </ShakeAnimation>
    </TouchableScale>
  );
});

/**
 * A picture of 66 in a cell of 74 leaves a rim of 4 on each side, where the selected background
 * shows.
 */
const styles = StyleSheet.create({
  cell: { width: 74, height: 74, borderRadius: 14, overflow: 'hidden' },
  selected: { backgroundColor: NeutralColors.downFeather },
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  sticker: { width: 66, height: 66 },
});
