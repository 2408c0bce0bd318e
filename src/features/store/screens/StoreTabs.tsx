/*
 * Lays out the visible tabs in equal widths and gives all their titles one font size, worked out
 * from the window width before drawing. The selection is held by the parent: a press only reports
 * the tab through onChange, and the new selectedTab comes back as a prop. StoreContentList pins
 * this row while its sections scroll beneath.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { NewsBubble } from '@/ui/controls/BadgeBubble';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { commonFontSize } from '@/ui/platform/commonFontSize';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, MainColors, NeutralColors, spacing } from '@/ui/theme/tokens';
import { StoreTabType } from '../models/StoreTabType';
import { kStoreWidth } from './StoreExtras';

/**
 * The Record type demands an entry for each tab type, so a new one does not compile until it has a
 * badge key.
 */
const badgeKeys: Readonly<Record<StoreTabType, NotificationBadgeKey>> = {
  [StoreTabType.Coins]: NotificationBadgeKey.StoreInventoryCoins,
  [StoreTabType.Powerups]: NotificationBadgeKey.StoreInventoryPowerups,
  [StoreTabType.Premiums]: NotificationBadgeKey.StoreInventoryPremiums,
};

interface StoreTabsProps {
  /**
   * Undefined when no tab is visible.
   */
  selectedTab: StoreTabType | undefined;
  onChange: (tab: StoreTabType) => void;
}

/** The choice of tabs, each with the count of what is new in it. */
export const StoreTabs = observer(({ selectedTab, onChange }: StoreTabsProps) => {
  const { visibleTabs } = DependencyContainer.get(ScreenStoreTypes.Store);
  // One gap is added because n tabs have only n - 1 gaps between them. With 342 left inside the
  // padding and three tabs: 348 / 3 = 116, less the gap 110 per tab, less both sides 98 for the
  // title. The cap matches the maxWidth of the row.
  const width = Math.min(useWindowDimensions().width, kStoreWidth) - 2 * spacing.listSide + kGap;
  const fontSize = commonFontSize(visibleTabs.map(titleOf), kFontSize, width / visibleTabs.length - kGap - 2 * kSide);
  return (
    <View style={styles.ground}>
      <View accessibilityRole="tablist" style={styles.row}>
        {visibleTabs.map(tab => (
          <StoreTab
            key={tab}
            tab={tab}
            fontSize={fontSize}
            isSelected={tab === selectedTab}
            onPress={() => onChange(tab)}
          />
        ))}
      </View>
    </View>
  );
});

/**
 * Used both for measuring and for drawing, so the font size is fitted to the very text that
 * appears, capitals included.
 */
const titleOf = (tab: StoreTabType): string => loc(`store_${tab}_tab_title`).toLocaleUpperCase();

interface StoreTabProps {
  tab: StoreTabType;
  fontSize: number;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * Reads its own unseen count, so a change there need not redraw the whole row. The selected tab
 * stays pressable, which in StoreContentList scrolls back to the head. Font scaling is off for the
 * title, since a larger system text size would undo the computed fit.
 */
const StoreTab = observer(({ tab, fontSize, isSelected, onPress }: StoreTabProps) => {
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
        <FittingText
          numberOfLines={1}
          allowFontScaling={false}
          style={[styles.title, { fontSize, color: isSelected ? NeutralColors.white : velvet[0] }]}
        >
          {titleOf(tab)}
        </FittingText>
      </Piece>
      <NewsBubble value={unseen} fontSize={14} badgeKey={badgeKeys[tab]} style={styles.badge} />
    </BetterTouchableOpacity>
  );
});

/** In points. */
const kFontSize = 16;
/**
 * This and kSide feed both the width sum in StoreTabs and the styles; replacing either use by a
 * plain number would make titles too large or too small for their tabs.
 */
const kGap = 6;
const kSide = 6;

/**
 * The ground needs its background because sections pass under the pinned row. The badge rises 10
 * above its tab, within the 12 of padding at the top; less padding would let it stick out.
 */
const styles = StyleSheet.create({
  ground: { alignItems: 'center', backgroundColor: MainColors.screenBackground },
  row: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: kStoreWidth,
    gap: kGap,
    paddingHorizontal: spacing.listSide,
    paddingTop: 12,
    paddingBottom: 14,
  },
  tab: { flex: 1 },
  piece: { height: 40 },
  face: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: kSide },
  title: { fontFamily: FontNames.museo700 },
  badge: { position: 'absolute', right: 2, top: -10, minWidth: 24, height: 24, borderRadius: 12 },
});
