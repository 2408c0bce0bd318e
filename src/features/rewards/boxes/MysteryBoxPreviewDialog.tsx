/*
 * Builds a standard dialog with the box's picture over its top edge, the box's title, and one row
 * for each entry of the rewards. Pictures, titles and row texts come from MysteryBoxUtils by asset
 * name or reward name, so nothing is loaded or kept here. The rows reuse MysteryBoxPreviewCell
 * with styles that suit a list.
 */
import { Image, StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import type { RollPreview } from '@/features/economy';
import { kDialogTopOverflowContentMaxHeight } from '@/ui/dialog/dialogConstants';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { MysteryBoxPreviewCell } from './MysteryBoxPreviewCell';
import { MysteryBoxUtils } from './MysteryBoxUtils';

interface MysteryBoxPreviewDialogProps {
  assetName: string | undefined;
  /**
   * The names serve as React keys, so each may occur just once in the list. An empty list leaves
   * the middle of the dialog without rows.
   */
  rewards: readonly RollPreview[];
  onMount?: (() => unknown) | undefined;
}

/** What may be inside a box. */
export const MysteryBoxPreviewDialog = ({ assetName, rewards, onMount }: MysteryBoxPreviewDialogProps) => {
  useMountEffect(() => void onMount?.());
  return (
    <StandardDialog
      topOverflowContent={
        <Image
          source={MysteryBoxUtils.getImageForMysteryBoxWithAssetName(assetName)}
          resizeMode="contain"
          style={styles.box}
        />
      }
      title={MysteryBoxUtils.getTitleForMysteryBoxWithAssetName(assetName)}
      message={loc('mystery_box_preview')}
      middleContent={
        <View style={styles.list}>
          {rewards.map(({ name, min, max }, index) => (
            <MysteryBoxPreviewCell
              key={name}
              hideDivider={index === 0}
              icon={MysteryBoxUtils.getImageForPreviewItemType(name)}
              text={MysteryBoxUtils.getTextForPreviewItemType(name, min, max)}
              style={styles.row}
              textStyle={styles.text}
            />
          ))}
        </View>
      }
      buttonText={loc('mystery_box_ok')}
    />
  );
};

/**
 * A height of 'auto' lifts the cell's fixed 44 points, so a text of three lines makes its row
 * taller. With flex 1 the text takes the width beside the icon and wraps there.
 */
const styles = StyleSheet.create({
  box: { width: kDialogTopOverflowContentMaxHeight, height: kDialogTopOverflowContentMaxHeight },
  list: { alignSelf: 'stretch', marginHorizontal: 38 },
  row: { height: 'auto', alignItems: 'flex-start', justifyContent: 'flex-start', paddingVertical: 7 },
  text: { flex: 1, paddingTop: 3 },
});
