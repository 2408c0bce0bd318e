import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kRewardsFlowMysteryBoxTrayItemSize, kRewardsFlowMysteryBoxTrayMargin } from '@/ui/animation/rewardLayout';
import { FadeInView } from '@/ui/animation/fadeViews';
import { useTransition } from '@/ui/animation/useTransition';
import { between } from '@/ui/animation/between';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { MysteryBoxContextualData } from '../models/MysteryBoxModel';
import { MysteryBoxTaxonomy } from './MysteryBoxTaxonomy';
import { BoxPicture } from './BoxPicture';
import { MysteryBoxTray } from './MysteryBoxTray';
import { RewardsTitle } from './pages/RewardsTitle';
import { RewardsOverlay } from './RewardsOverlay';
import { Animated } from 'react-native';

interface MysteryBoxGrantingDialogProps {
  mysteryBoxPackageId: string;
  contextualData: MysteryBoxContextualData;
  renderBrand?: (() => ReactNode) | undefined;
  /** In place of closing the dialog. */
  onDismiss?: (() => unknown) | undefined;
}

/** Milliseconds from the beginning, and how long the box flies. */
const [kBoxComes, kTrayComes, kBoxFlies, kFlight] = [1000, 1500, 2500, 300];
/** The box rests in the tray before the dialog goes. */
const kRest = 1300;

const { width: slotWidth, height: slotHeight } = kRewardsFlowMysteryBoxTrayItemSize;

interface Size {
  width: number;
  height: number;
}

/** In the tray a box is as large as those beside it, and stands above the room for its name. */
const kScaleInTray = 0.33;
const kNameRoom = 18;

/** The place of a box in the tray's first slot, seen from the middle of the content. */
const landingPoint = ({ width, height }: Size) => ({
  x: slotWidth / 2 + kRewardsFlowMysteryBoxTrayMargin - width / 2,
  y: height / 2 - slotHeight / 2 - kRewardsFlowMysteryBoxTrayMargin - kNameRoom,
});

/** A box that the player has just been given comes into view and flies into the tray. A tap lands it at once. */
export const MysteryBoxGrantingDialog = observer((props: MysteryBoxGrantingDialogProps) => {
  const { mysteryBoxPackageId: packageId, contextualData, renderBrand, onDismiss } = props;
  const controller = useDialogController();
  const assetName = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(packageId)?.thumbnail_image;
  const [size, setSize] = useState<Size>();
  const [isSkipping, setSkipping] = useState(false);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);

  useMountEffect(() => {
    MysteryBoxTaxonomy.trackGrantingMysteryBoxDialogView(packageId, contextualData.feature);
    return () => clearTimeout(leaving.current);
  });
  const rest = () => {
    if (leaving.current) return;
    MysteryBoxTaxonomy.trackGrantingMysteryBoxDialogDismiss(packageId, contextualData.feature);
    leaving.current = setTimeout(() => (onDismiss ? onDismiss() : void controller?.dismiss()), kRest);
  };
  return (
    <RewardsOverlay onTap={() => setSkipping(true)}>
      <View
        pointerEvents="none"
        style={styles.content}
        onLayout={({ nativeEvent }) => setSize({ ...nativeEvent.layout })}
      >
        <RewardsTitle {...contextualData} renderBrand={renderBrand} isSkipping={isSkipping} />
        <FadeInView
          key={`tray ${isSkipping}`}
          animationConfig={{ delay: isSkipping ? 0 : kTrayComes, duration: isSkipping ? 0 : 300 }}
          style={styles.tray}
        >
          <MysteryBoxTray showUnacknowledgedBoxes={false} />
        </FadeInView>
        {size && (
          <FlyingBox
            key={`box ${isSkipping}`}
            assetName={assetName}
            size={size}
            isSkipping={isSkipping}
            onLanded={rest}
          />
        )}
      </View>
    </RewardsOverlay>
  );
});

interface FlyingBoxProps {
  assetName: string | undefined;
  size: Size;
  isSkipping: boolean;
  onLanded: () => unknown;
}

const FlyingBox = ({ assetName, size, isSkipping, onLanded }: FlyingBoxProps) => {
  const flight = useTransition(
    { callback: onLanded },
    { delay: isSkipping ? 0 : kBoxFlies, duration: isSkipping ? 0 : kFlight },
  );
  // While the app is in the background, native animations report no end. The box lands by this timer then.
  useMountEffect(() => {
    const timer = setTimeout(onLanded, isSkipping ? 100 : kBoxFlies + 3 * kFlight);
    return () => clearTimeout(timer);
  });
  const { x, y } = landingPoint(size);
  const transform = [
    { translateX: between(flight, 0, x) },
    { translateY: between(flight, 0, y) },
    { scale: between(flight, 1, kScaleInTray) },
  ];
  return (
    <Animated.View style={[styles.box, { transform }]}>
      <BoxPicture assetName={assetName} phase="start" delay={kBoxComes} isStill={isSkipping} style={styles.picture} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1 },
  tray: { position: 'absolute', right: 0, bottom: kRewardsFlowMysteryBoxTrayMargin, left: 0 },
  box: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: 2 * slotWidth,
    height: 2 * slotHeight,
    marginTop: -slotHeight,
    marginLeft: -slotWidth,
  },
  picture: { flex: 1, transform: [{ scale: 1.5 }] },
});
