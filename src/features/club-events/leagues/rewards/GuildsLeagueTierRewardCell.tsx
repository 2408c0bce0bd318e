import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { GuildsLeaderboardUtils } from '@/features/clubs';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames } from '@/ui/theme/tokens';
import { LeagueColors } from '../../featureColours';
import { tierName } from '../leagueLooks';
import type { RankRewards } from '../models/GuildsLeaderboardRewardConfigModel';
import { PrizePicture } from './PrizePicture';
import { nameOfPrize, prizesIn } from './prizes';

export interface TierReward {
  readonly tier: string;
  /** Of the first rank. */
  readonly rewardData: RankRewards;
}

interface TierRewardCellProps {
  league: string;
  tierRewardData: TierReward;
  isCurrentTier: boolean;
  onPress: () => unknown;
}

/** What the best club of a tier wins. */
export const GuildsLeagueTierRewardCell = observer(function GuildsLeagueTierRewardCell({
  league,
  tierRewardData,
  isCurrentTier,
  onPress,
}: TierRewardCellProps) {
  const uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard);
  const { currentTier } = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
  const isUnlocked = uiStore.hasUnlockedLeague(league);
  const { rewardData, tier } = tierRewardData;
  const prizes = prizesIn(rewardData);
  const ribbon = uiStore.leagueRibbonSource(league);
  const colours = [uiStore.leagueCardTopColor(league), uiStore.leagueCardBottomColor(league)];
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={[tierName(tier), ...prizes.map(nameOfPrize)].join(', ')}
      accessibilityState={{ selected: isCurrentTier }}
      onPress={onPress}
      style={[styles.cell, isCurrentTier && styles.current, { borderColor: uiStore.leagueCardBorderColor(league) }]}
    >
      <Gradient colors={colours} style={styles.ground}>
        <View style={[styles.prizes, currentTier !== tier && styles.smallPrizes]}>
          {prizes.map((prize, index) => (
            <View key={prize.productId} style={index === 1 && styles.second}>
              <PrizePicture prize={prize} height={index === 1 ? 34 : 46} />
            </View>
          ))}
        </View>
        {!isCurrentTier && isUnlocked && <View style={styles.dim} />}
      </Gradient>
      {!isUnlocked && <Image source={Images.icon_lock_goldframe} resizeMode="contain" style={styles.lock} />}
      <View style={styles.ribbon}>
        {ribbon && <Image source={ribbon} resizeMode="stretch" style={styles.band} />}
        <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.tier}>
          {GuildsLeaderboardUtils.getTierLeagueString(tier)}
        </FittingText>
      </View>
    </BetterTouchableOpacity>
  );
});

const kRadius = 16;

const styles = StyleSheet.create({
  cell: { width: 92, height: 104, marginHorizontal: 4, borderWidth: 2, borderRadius: kRadius },
  current: { width: 112, height: 118, borderWidth: 3, boxShadow: '0 4px 10px rgba(44,33,70,0.35)' },
  ground: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: kRadius - 3, overflow: 'hidden' },
  prizes: { alignItems: 'center', paddingBottom: 14 },
  smallPrizes: { transform: [{ scale: 0.86 }] },
  second: { marginTop: -4 },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: LeagueColors.dim },
  lock: { position: 'absolute', top: -8, right: -6, width: 30, height: 30 },
  ribbon: { position: 'absolute', right: -4, bottom: -6, left: -4, height: 25, alignItems: 'center' },
  band: { position: 'absolute', width: '100%', height: 25 },
  tier: {
    marginTop: 2,
    paddingHorizontal: 10,
    fontFamily: FontNames.museo700,
    fontSize: 14,
    lineHeight: 19,
    color: LeagueColors.ribbonInk,
  },
});
