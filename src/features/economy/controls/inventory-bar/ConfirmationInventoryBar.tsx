import { observer } from 'mobx-react-lite';
import { type ComponentType, useMemo, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { type InventoryBarProps, inventoryBarHeight, InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Doobers } from '@/ui/rewards/Doobers';
import { motion, velvetShadows } from '@/ui/theme/tokens';
import { getProductImage } from '../productImages';
import { ClubCoins, Coins, CollectionCoins, Energy, PowerUps, PuzzlePowerUps } from './balances';
import { BarContext } from './barContext';
import { useRewardFlight } from './useRewardFlight';

/** From left to right. */
const balances: Readonly<Record<InventoryBarType, readonly ComponentType<InventoryBarProps>[]>> = {
  [InventoryBarType.None]: [],
  [InventoryBarType.Full]: [PowerUps, Coins],
  [InventoryBarType.CoinsOnly]: [Coins],
  [InventoryBarType.Energy]: [Energy, Coins],
  [InventoryBarType.GuildsDailyPuzzlePowerups]: [PuzzlePowerUps, Coins],
  [InventoryBarType.CollectionCoinsOnly]: [CollectionCoins],
  [InventoryBarType.GuildsCoinsOnly]: [ClubCoins],
  [InventoryBarType.GuildsCoinsFull]: [PowerUps, ClubCoins],
  [InventoryBarType.GuildsCoinsEnergy]: [Energy, ClubCoins],
  [InventoryBarType.GuildsCoinsGuildsDailyPuzzlePowerups]: [PuzzlePowerUps, ClubCoins],
};

const kRewardSize = 20;

/** What the player has of the things that a dialog is about. Rewards of `flyIntoInventoryBar` land on it. */
export default observer(function ConfirmationInventoryBar({ style, ...props }: InventoryBarProps) {
  const bar = useRef<HostInstance>(null);
  const [anchors] = useState(() => new Map<string, HostInstance>());
  const { doobers, flight, awaited } = useRewardFlight(anchors, bar);
  const context = useMemo(() => ({ anchors, awaited }), [anchors, awaited]);

  const { inventoryBarType, collectionCoinInfo } = props;
  const shown = balances[inventoryBarType] ?? [Coins];
  if (inventoryBarType === InventoryBarType.None) return null;
  const isEmpty = inventoryBarType === InventoryBarType.CollectionCoinsOnly && !collectionCoinInfo;
  const { velvet, velvetBack } = SkuUtils.getColours();
  const ground = { backgroundColor: velvet[1], boxShadow: velvetShadows.pill(velvetBack) };
  const isWide = shown.includes(PowerUps);
  return (
    <BarContext value={context}>
      <View ref={bar} testID="inventory-bar" style={[styles.bar, { height: inventoryBarHeight() }, style]}>
        {!isEmpty && (
          <View style={[styles.pill, ground, isWide && styles.wide]}>
            {shown.map((Balance, index) => (
              <Balance key={index} {...props} />
            ))}
          </View>
        )}
        <View style={styles.corner}>
          <Doobers
            ref={doobers}
            count={flight?.quantity ?? 0}
            source={getProductImage(flight?.productId) ?? {}}
            from={flight?.from}
            to={flight?.to}
            width={kRewardSize}
            height={kRewardSize}
            animationDuration={motion.coinFlight.duration}
            staggerDelay={motion.coinFlight.stagger}
          />
        </View>
      </View>
    </BarContext>
  );
});

const styles = StyleSheet.create({
  bar: { alignItems: 'center', justifyContent: 'flex-end', paddingHorizontal: 12, paddingBottom: 6 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    maxWidth: '100%',
    paddingHorizontal: 12,
    borderRadius: 24,
  },
  wide: { width: 400, paddingHorizontal: 6 },
  corner: { position: 'absolute', left: 0, top: 0 },
});
