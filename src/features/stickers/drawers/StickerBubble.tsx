/*
 * Draws a sticker on a capsule inside a square of 34 by 34. The capsule stands upright beside a
 * vertical word and is turned by 90 degrees otherwise; the square stays the same, so a caller can
 * place it by kStickerBubble alone.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { NeutralColors } from '@/ui/theme/tokens';
import { StickersColors } from '../featureColours';
import { Sticker } from '../controls/Sticker';

interface StickerBubbleProps {
  stickerIdentifier: string;
  /** Beside a word that goes down. */
  isVertical?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** How long its longer side is. */
export const kStickerBubble = 34;

/** A sticker as it lies beside a word. */
export const StickerBubble = observer(function StickerBubble({
  stickerIdentifier,
  isVertical = false,
  style,
}: StickerBubbleProps) {
  // An id without a known sticker leaves the capsule empty.
  const sticker = DependencyContainer.get(DomainStoreTypes.Stickers).getStickerFromId(stickerIdentifier);
  return (
    <View style={[styles.bubble, style]}>
      <View style={[styles.shape, !isVertical && styles.lying]} />
      {sticker && <Sticker sticker={sticker} style={styles.sticker} />}
    </View>
  );
});

/**
 * The radius of 13 is half the width of 26, which makes the ends round. The shape has no offsets
 * and relies on the parent's centring.
 */
const styles = StyleSheet.create({
  bubble: { alignItems: 'center', justifyContent: 'center', width: kStickerBubble, height: kStickerBubble },
  shape: {
    position: 'absolute',
    width: 26,
    height: kStickerBubble,
    borderRadius: 13,
    backgroundColor: StickersColors.bubble,
    opacity: 0.85,
    boxShadow: `0 0 6px ${NeutralColors.black}40`,
  },
  lying: { transform: [{ rotate: '90deg' }] },
  sticker: { width: 24, height: 24 },
});
