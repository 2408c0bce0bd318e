import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { getPackageImage, type RollPreview } from '@/features/economy';
import { getBoxTitle, showBoxPreview } from '@/features/rewards';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';

interface RankRewardProps {
  /** Without it the column stays empty. */
  packageId: string | undefined;
  /** What may be inside, where the board's makers have said it. */
  contents?: readonly RollPreview[] | undefined;
  onPress?: () => unknown;
}

/** The box that a place brings. A press tells what may be inside. */
export const RankReward = observer(function RankReward({ contents, onPress, packageId }: RankRewardProps) {
  const assetName = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(packageId)?.thumbnail_image;
  if (!assetName || !packageId) return <View style={styles.box} />;
  const showContents = () => {
    onPress?.();
    if (!DependencyContainer.get(ScreenStoreTypes.Dialog).isShowingDialog) void showBoxPreview(packageId, contents);
  };
  return (
    <BetterTouchableOpacity
      activeOpacity={0.5}
      accessibilityRole="button"
      accessibilityLabel={getBoxTitle(assetName)}
      onPress={showContents}
    >
      <Image source={getPackageImage(assetName)} resizeMode="contain" style={styles.box} />
    </BetterTouchableOpacity>
  );
});

const styles = StyleSheet.create({ box: { width: 44, height: 41 } });
