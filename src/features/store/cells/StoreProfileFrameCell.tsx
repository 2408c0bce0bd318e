/*
 * Draws a sold frame as a column: the framed player, one line with the name, and the price button.
 * It takes the same props as StorePackageCell, so a list can use either, and hands the whole
 * package back when the button is pressed.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { FramedPlayer } from '@/features/profile-frames';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { PriceButton } from '../controls/PriceButton';
import type { StorePackageCellProps } from './StorePackageCell';

/** A profile frame, with the player in it. */
export const StoreProfileFrameCell = observer(({ package: sold, onBuyButtonPressed }: StorePackageCellProps) => (
  <View style={styles.cell}>
    <View style={styles.picture}>
      <FramedPlayer goods={sold} size={70} />
    </View>
    <FittingText numberOfLines={1} style={styles.name}>
      {DependencyContainer.get(ScreenStoreTypes.Store).nameForPackage(sold)}
    </FittingText>
    <PriceButton packageModel={sold} onPress={() => onBuyButtonPressed(sold)} />
  </View>
));

/**
 * The picture box is 84 high for a player of 70, which leaves 7 above and 7 below once centred.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', paddingTop: 12, paddingBottom: 15, paddingHorizontal: 6 },
  picture: { alignItems: 'center', justifyContent: 'center', height: 84 },
  name: {
    fontFamily: FontNames.museo700,
    fontSize: 16,
    lineHeight: 22,
    marginBottom: 5,
    color: NeutralColors.quillInk,
  },
});
