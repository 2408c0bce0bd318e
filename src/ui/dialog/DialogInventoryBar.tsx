import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { easings } from '../animation/easings';
import { featurePart } from '../featurePart';
import { DialogSlideFromTopAnimation } from './animations/dialogAnimations';

/** The balances that a bar at the top of a dialog shows. */
export enum InventoryBarType {
  None = 'None',
  Full = 'Full',
  CoinsOnly = 'CoinsOnly',
  Energy = 'Energy',
  CollectionCoinsOnly = 'CollectionCoinsOnly',
  GuildsCoinsOnly = 'GuildsCoinsOnly',
  GuildsCoinsFull = 'GuildsCoinsFull',
  GuildsCoinsEnergy = 'GuildsCoinsEnergy',
  GuildsDailyPuzzlePowerups = 'GuildsDailyPuzzlePowerups',
  GuildsCoinsGuildsDailyPuzzlePowerups = 'GuildsCoinsGuildsDailyPuzzlePowerups',
}

/** A currency of one collection. */
export interface CollectionCoinInfo {
  readonly product_identifier: string;
  /** The address of its picture. */
  readonly imageSource: string;
}

export interface InventoryBarProps {
  inventoryBarType: InventoryBarType;
  /** What `CollectionCoinsOnly` shows. */
  collectionCoinInfo?: CollectionCoinInfo | undefined;
  style?: StyleProp<ViewStyle>;
}

/** The bar itself: the economy brings it. Until then dialogs show none. */
export const ConfirmationInventoryBar = featurePart<InventoryBarProps>('ConfirmationInventoryBar');

/** Below the status area. */
const kBaseBarHeight = 58;

const statusBarHeight = () => (isAndroid() || DeviceInfoService.usesTabletUI() ? 0 : 20);

/** In points, the status area included. */
export const inventoryBarHeight = (): number =>
  ConfirmationInventoryBar.isRegistered() ? kBaseBarHeight + Math.max(statusBarHeight(), ScreenSize.topBarHeight()) : 0;

export const hasBar = (type?: InventoryBarType): type is InventoryBarType =>
  type !== undefined && type !== InventoryBarType.None;

/** How far it reaches into content that keeps clear of the system's bars. */
export const inventoryBarOverlap = (): number => Math.max(0, inventoryBarHeight() - ScreenSize.topBarHeight());

/** The bar of a dialog or overlay: it slides in across the top of the screen. */
export const DialogInventoryBar = observer(
  ({ inventoryBarType, ...props }: Partial<InventoryBarProps>) =>
    hasBar(inventoryBarType) && (
      <DialogSlideFromTopAnimation
        pointerEvents="none"
        height={inventoryBarHeight()}
        entryEasing={easings.linear}
        style={styles.strip}
      >
        <ConfirmationInventoryBar {...props} inventoryBarType={inventoryBarType} />
      </DialogSlideFromTopAnimation>
    ),
);

const styles = StyleSheet.create({ strip: { position: 'absolute', top: 0, left: 0, right: 0 } });
