import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { NewsBubble } from '@/ui/controls/BadgeBubble';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, MainColors, NeutralColors, spacing } from '@/ui/theme/tokens';
import { StoreTabType } from '../models/StoreTabType';
import { kStoreWidth } from './StoreExtras';

const badgeKeys: Readonly<Record<StoreTabType, NotificationBadgeKey>> = {
  [StoreTabType.Coins]: NotificationBadgeKey.StoreInventoryCoins,
  [StoreTabType.Powerups]: NotificationBadgeKey.StoreInventoryPowerups,
  [StoreTabType.Premiums]: NotificationBadgeKey.StoreInventoryPremiums,
};

interface StoreTabsProps {
  selectedTab: StoreTabType | undefined;
  onChange: (tab: StoreTabType) => void;
}

/** The choice of tabs, each with the count of what is new in it. */
export const StoreTabs = observer(({ selectedTab, onChange }: StoreTabsProps) => {
  const { visibleTabs } = DependencyContainer.get(ScreenStoreTypes.Store);
  return (
    <View style={styles.ground}>
      <View accessibilityRole="tablist" style={styles.row}>
        {visibleTabs.map(tab => (
          <StoreTab key={tab} tab={tab} isSelected={tab === selectedTab} onPress={() => onChange(tab)} />
        ))}
      </View>
    </View>
  );
});

interface StoreTabProps {
  tab: StoreTabType;
  isSelected: boolean;
  onPress: () => void;
}

const StoreTab = observer(({ tab, isSelected, onPress }: StoreTabProps) => {
  const { velvet, velvetBack, softBack } = SkuUtils.getColours();
  const unseen = DependencyContainer.get(ScreenStoreTypes.Store).unseenCountForTab(tab);
  return (
    <BetterTouchableOpacity
      accessibilityRole="tab"
      accessibilityState={{ selected: isSelected }}
      activeOpacity={1}
      debounceDuration={0}
      onPress={onPress}
      style={styles.tab}
    >
      <Piece
        face={isSelected ? velvet[0] : NeutralColors.white}
        back={isSelected ? velvetBack : softBack}
        radius={20}
        style={styles.piece}
        faceStyle={styles.face}
      >
        <FittingText numberOfLines={1} style={[styles.title, { color: isSelected ? NeutralColors.white : velvet[0] }]}>
          {loc(`store_${tab}_tab_title`).toLocaleUpperCase()}
        </FittingText>
      </Piece>
      <NewsBubble value={unseen} fontSize={14} badgeKey={badgeKeys[tab]} style={styles.badge} />
    </BetterTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  ground: { alignItems: 'center', backgroundColor: MainColors.screenBackground },
  row: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: kStoreWidth,
    gap: 6,
    paddingHorizontal: spacing.listSide,
    paddingTop: 12,
    paddingBottom: 14,
  },
  tab: { flex: 1 },
  piece: { height: 40 },
  face: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  title: { fontFamily: FontNames.museo700, fontSize: 16 },
  badge: { position: 'absolute', right: 2, top: -10, minWidth: 24, height: 24, borderRadius: 12 },
});
