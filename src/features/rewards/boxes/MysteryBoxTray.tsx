/*
 * Lists the unclaimed boxes from the MysteryBox store in a horizontal row and redraws when the
 * observed store data changes. The list is filtered and reversed before drawing, and each box
 * looks up its own picture and title by package id. With unacknowledged boxes hidden, an empty
 * plate takes the first place, which is where MysteryBoxGrantingDialog lets its flying box land.
 * Without a press handler the whole row ignores touches, scrolling included.
 */
import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { kRewardsFlowMysteryBoxTrayItemSize, kRewardsFlowMysteryBoxTrayMargin } from '@/ui/animation/rewardLayout';
import { FittingText } from '@/ui/platform/FittingText';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { Fonts, NeutralColors, semantic } from '@/ui/theme/tokens';
import type { MysteryBoxModel } from '../models/MysteryBoxModel';
import { MysteryBoxUtils } from './MysteryBoxUtils';

interface MysteryBoxTrayProps {
  /** False while a box comes that the player has not seen yet: its place stays free. */
  showUnacknowledgedBoxes?: boolean;
  /** Without it the boxes only stand there. */
  onBoxPress?: ((box: MysteryBoxModel) => unknown) | undefined;
}

/** The boxes that wait, side by side from the left, where the next one lands. */
export const MysteryBoxTray = observer(({ showUnacknowledgedBoxes = true, onBoxPress }: MysteryBoxTrayProps) => {
  const { unclaimedMysteryBoxes } = DependencyContainer.get(DomainStoreTypes.MysteryBox);
  // Reversing puts the store's last box first. With a, b and c in the store and b not
  // acknowledged, the row shows c, b, a, or c, a after the free place when showUnacknowledgedBoxes
  // is false. Both filter and toReversed return new arrays, so the store's own list keeps its
  // order.
  const boxes = unclaimedMysteryBoxes.filter(box => showUnacknowledgedBoxes || box.isAcknowledged).toReversed();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      pointerEvents={onBoxPress ? 'auto' : 'none'}
      style={styles.tray}
      contentContainerStyle={styles.boxes}
    >
      {!showUnacknowledgedBoxes && (
        <View style={styles.slot}>
          <View style={styles.plate} />
        </View>
      )}
      {boxes.map(box => (
        <BoxInTray key={box.id} box={box} onPress={onBoxPress} />
      ))}
    </ScrollView>
  );
});

interface BoxInTrayProps {
  box: MysteryBoxModel;
  onPress: MysteryBoxTrayProps['onBoxPress'];
}

export default MysteryBoxTray;

const BoxInTray = observer(({ box, onPress }: BoxInTrayProps) => {
  // Reading the store here, inside an observer of its own, lets one box redraw without the whole
  // tray.
  const assetName = DependencyContainer.get(DomainStoreTypes.MysteryBox).getMysteryBoxAssetName(box.packageId);
  // This title is the accessibility label in every case, but it is drawn only when the box has no
  // subtitle of its own. An empty subtitle counts as none, because of the || below.
  const title = MysteryBoxUtils.getTitleForMysteryBoxWithAssetName(assetName);
  return (
    <BetterTouchableOpacity accessibilityLabel={title} onPress={() => onPress?.(box)} style={styles.slot}>
      <View style={styles.plate}>
        <Image
          source={MysteryBoxUtils.getThumbnailImageForMysteryBoxWithAssetName(assetName)}
          resizeMode="contain"
          style={styles.picture}
        />
        <FittingText numberOfLines={2} style={styles.title}>
          {box.contextualData?.subtitle || title}
        </FittingText>
      </View>
    </BetterTouchableOpacity>
  );
});

/**
 * The side padding and the slot size are the same constants from which landingPoint in
 * MysteryBoxGrantingDialog works out its target. If one changes here alone, the flying box comes
 * down beside the free plate.
 */
const styles = StyleSheet.create({
  tray: { flexGrow: 0 },
  boxes: { paddingHorizontal: kRewardsFlowMysteryBoxTrayMargin },
  slot: { ...kRewardsFlowMysteryBoxTrayItemSize, padding: 3 },
  plate: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: NeutralColors.white + HexOpacity(0.12),
  },
  picture: { width: 62, height: 50 },
  title: {
    ...Fonts.label6,
    width: '100%',
    /** Room for two lines, so that all boxes stand at one height. */
    minHeight: 2 * Fonts.label6.lineHeight,
    paddingHorizontal: 4,
    textAlign: 'center',
    color: semantic.textOnVelvet,
  },
});
