import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GameboardEvents, type RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { nativeModule } from '@/core/native/nativeModule';
import { TileWord } from '@/ui/controls/TileWord';
import { DialogFadingAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import {
  type BoardPositionProps,
  GameboardPositionableContent,
} from '@/ui/dialog/blockers/GameboardPositionableContent';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { kStickerBubble, StickerBubble } from './StickerBubble';

/** The word that a sticker is for, as the board tells of it. */
export interface StickerWordHighlightProps {
  readonly word: string;
  readonly isVertical?: boolean;
  /** Where it lies on the board's view. */
  readonly positionableProps: BoardPositionProps;
  readonly tilesetId?: string;
  readonly stickerIdentifier?: string | undefined;
}

/** Nearer to the left, as a share of the board, there is no room for a bubble. */
const kEdge = 0.07;

/** The board draws its own frame and points around the word only while nothing lies over it. */
const tellBoard = (isHighlighted: boolean) => () =>
  nativeModule<RNGameboardBridge>('RNGameboardBridge')?.call?.(
    GameboardEvents.StickersUpdateWordHighlight,
    JSON.stringify({ isHighlighted }),
  );

/** Before the word, or behind one that begins at the edge. */
function bubblePlace({ left = 0 }: BoardPositionProps, isVertical: boolean, side: number) {
  const across = (side - kStickerBubble) / 2;
  if (isVertical) return { left: across, top: -kStickerBubble };
  return left < kEdge ? { right: -kStickerBubble, top: across } : { left: -kStickerBubble, top: across };
}

/** The word shines through the dimmed board while a sticker is chosen for it. */
export const StickerWordHighlight = ({
  word,
  isVertical = false,
  positionableProps,
  tilesetId,
  stickerIdentifier,
}: StickerWordHighlightProps) => {
  const [side, setSide] = useState(0);
  useMountEffect(() => {
    tellBoard(true)();
    return tellBoard(false);
  });
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <DialogGameboardContainer>
        <DialogFadingAnimation style={styles.layer}>
          <GameboardPositionableContent
            {...positionableProps}
            onLayout={({ nativeEvent: { layout } }) => setSide(Math.min(layout.width, layout.height))}
          >
            <TileWord word={word} tileSize={side} tilesetId={tilesetId} style={isVertical && styles.down} />
            {stickerIdentifier && (
              <StickerBubble
                stickerIdentifier={stickerIdentifier}
                isVertical={isVertical}
                style={[styles.bubble, bubblePlace(positionableProps, isVertical, side)]}
              />
            )}
          </GameboardPositionableContent>
        </DialogFadingAnimation>
      </DialogGameboardContainer>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { width: '100%', height: '100%' },
  down: { flexDirection: 'column' },
  bubble: { position: 'absolute' },
});
