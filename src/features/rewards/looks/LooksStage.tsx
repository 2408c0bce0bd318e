import { type ComponentType, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FadeInView } from '@/ui/animation/fadeViews';
import { PagingSwiper } from '@/ui/carousel/PagingSwiper';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { Rays } from '@/ui/layout/Rays';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, semantic } from '@/ui/theme/tokens';
import { carouselNextButton, carouselPrevButton } from './carouselButtons';
import { VelvetStage } from './VelvetStage';

/** In points: what a page needs to show at its full size, and what it has before it is measured. */
const [kFullHeight, kUnmeasuredHeight] = [270, 250];
const kCaptionHeight = 26;
/** How much of a low scene lies behind the edge of what is below. */
const kBehindEdge = 26;

/** What the pages stand on. */
export interface StageProps {
  title: string;
  /** Stands in the upper part. */
  scene: ReactNode;
  /** Below it. */
  children: ReactNode;
}

export interface LooksStageProps<Item> {
  /** In place of plain velvet. */
  Stage?: ComponentType<StageProps> | undefined;
  title: string;
  items: readonly Item[];
  /** Told above the picture. */
  captionOf: (item: Item) => string;
  /** The picture, up to 240 high. */
  draw: (item: Item) => ReactNode;
  onIndexChanged?: ((index: number) => unknown) | undefined;
  /** Below the picture, buttons last. */
  children: ReactNode;
}

const [pagesCome, buttonsCome] = [
  { delay: 500, duration: 500 },
  { delay: 1000, duration: 400 },
];

/** Something to wear or to send: each of it on a page of its own. */
export function LooksStage<Item>({
  Stage = VelvetStage,
  captionOf,
  children,
  draw,
  items,
  onIndexChanged,
  title,
}: LooksStageProps<Item>) {
  const [height, setHeight] = useState(kUnmeasuredHeight);
  const room = height - kCaptionHeight - kBehindEdge;
  const isLow = room < kFullHeight;
  const scale = isLow ? room / kFullHeight : 1;
  const pages = items.map((item, place) => (
    <View key={place} style={[styles.page, { height }]}>
      <FittingText numberOfLines={1} style={styles.caption}>
        {captionOf(item)}
      </FittingText>
      <View style={[styles.picture, isLow && styles.aboveEdge]}>
        <View style={{ transform: [{ scale }] }}>{draw(item)}</View>
      </View>
    </View>
  ));
  return (
    <Stage
      title={title}
      scene={
        <FadeInView
          animationConfig={pagesCome}
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={styles.scene}
        >
          <View style={styles.rays}>
            <Rays radius={kRays} count={20} colour={semantic.reward} opacity={0.2} />
          </View>
          {pages.length > 1 ? (
            <PagingSwiper
              showsButtons
              loop={false}
              height={height}
              prevButton={carouselPrevButton}
              nextButton={carouselNextButton}
              onIndexChanged={onIndexChanged}
              paginationStyle={styles.dots}
            >
              {pages}
            </PagingSwiper>
          ) : (
            pages
          )}
        </FadeInView>
      }
    >
      <FadeInView pointerEvents="box-none" animationConfig={buttonsCome} style={styles.foot}>
        {children}
      </FadeInView>
    </Stage>
  );
}

/** A page leads on when it knows where to, and else closes its dialog. */
export function useLeave(onDismiss: (() => unknown) | undefined): () => void {
  const controller = useDialogController();
  return () => {
    if (onDismiss) onDismiss();
    else void controller?.dismiss();
  };
}

/** The style of the way out below the main button. */
export const kWayOut = { marginTop: 12 };

const kRays = 560;

const styles = StyleSheet.create({
  scene: { flex: 1 },
  rays: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    marginTop: kCaptionHeight / 2 - kRays,
    marginLeft: -kRays,
    pointerEvents: 'none',
  },
  page: { width: '100%' },
  caption: {
    ...Fonts.label2,
    height: kCaptionHeight,
    paddingHorizontal: 20,
    textAlign: 'center',
    color: semantic.textOnVelvet,
  },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  aboveEdge: { paddingBottom: kBehindEdge },
  /** Above that edge. */
  dots: { bottom: 34 },
  foot: { flex: 1, justifyContent: 'flex-end' },
});
