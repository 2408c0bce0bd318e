import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import { leagueName } from '../../leagues/leagueLooks';
import { shelfOf, tiersUntil } from '../models/leagueShelf';
import type { StoreSection } from '../models/storeItems';
import { StoreColors } from '../storeColours';
import { GuildsStoreItemCellLabel } from './GuildsStoreItemCellLabel';
import { GuildsStoreItemList } from './GuildsStoreItemList';
import * as sizes from './storeLayout';

interface LeagueCardProps {
  /** Its place among all leagues. */
  index: number;
  item: StoreSection;
  /** The card stands alone, and a press on a price buys at once. */
  isSample?: boolean;
}

/** What a league sells. */
export const GuildsStoreLeagueCard = observer(function GuildsStoreLeagueCard({
  index,
  isSample = false,
  item,
}: LeagueCardProps) {
  const { shouldShowFTUE } = DependencyContainer.get(ScreenStoreTypes.GuildsStoreScreen);
  const { guildItemsData } = DependencyContainer.get(DomainStoreTypes.GuildsStore);
  const isLast = index === guildItemsData.length - 1;
  const { bottom, edge, ink, top } = shelfOf(item.title);
  return (
    <View style={styles.card}>
      <View style={[styles.body, { boxShadow: `0 4px 0 ${edge}` }]}>
        <Banner league={item.title} />
        <Gradient colors={[top, bottom]} style={[styles.panel, { height: sizes.panelHeight(item), borderColor: edge }]}>
          {item.data.length === 0 ? (
            <FittingText numberOfLines={1} style={[styles.empty, { color: ink }]}>
              {loc('guilds_store_empty_league')}
            </FittingText>
          ) : (
            <GuildsStoreItemList itemData={item.data} buysAtOnce={isSample} />
          )}
        </Gradient>
      </View>
      {!isSample && !isLast && !shouldShowFTUE && <Separator league={item.title} />}
    </View>
  );
});

const Banner = observer(function Banner({ league }: { league: string }) {
  const uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard);
  const { currentLeague, currentTier } = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
  const isCurrent = league === currentLeague;
  const badge = isCurrent ? uiStore.tierBadgeMedium(currentTier) : uiStore.leagueBadgeSource(league);
  const ribbon = uiStore.leagueRibbonWideSource(league);
  const color = ribbon ? (StoreColors.bandInk[league] ?? NeutralColors.quillInk) : NeutralColors.white;
  const tiers = tiersUntil(league);
  return (
    <View style={styles.band}>
      <View style={[styles.ribbon, { backgroundColor: uiStore.leagueCardTopColor(league) }]}>
        {ribbon && <Image source={ribbon} resizeMode="stretch" style={styles.whole} />}
      </View>
      {badge && <Image source={badge} resizeMode="contain" style={styles.badge} />}
      <FittingText role="heading" numberOfLines={1} maxFontSizeMultiplier={1.1} style={[styles.name, { color }]}>
        {leagueName(league)}
      </FittingText>
      {uiStore.hasUnlockedLeague(league) ? (
        <GuildsStoreItemCellLabel isCurrentLeague={isCurrent} />
      ) : (
        tiers > 0 && (
          <FittingText numberOfLines={1} maxFontSizeMultiplier={1.1} style={[styles.distance, { color }]}>
            {sprintf(loc('guilds_store_tiers_to_go', { count: tiers }), numberText(tiers))}
          </FittingText>
        )
      )}
    </View>
  );
});

/** Between two leagues: whether the club has come this far. */
const Separator = observer(function Separator({ league }: { league: string }) {
  const isOpen = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard).hasUnlockedLeague(league);
  return (
    <View style={styles.separator}>
      <View style={styles.line} />
      <View style={[styles.sign, isOpen && styles.open]}>
        <Image
          source={isOpen ? Images.icon_league_open : Images.icon_pgl_locked}
          resizeMode="contain"
          style={styles.glyph}
        />
      </View>
      <View style={styles.line} />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { paddingTop: sizes.kCardTop, paddingHorizontal: 12 },
  body: { borderRadius: radii.panel },
  /** Its badge hangs over the goods. */
  band: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    height: sizes.kBandHeight,
    paddingLeft: 76,
    paddingRight: 12,
  },
  ribbon: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    borderTopLeftRadius: radii.panel,
    borderTopRightRadius: radii.panel,
  },
  whole: { width: '100%', height: '100%' },
  badge: { position: 'absolute', top: -9, left: 8, width: 62, height: 59 },
  name: { flexShrink: 0, fontFamily: FontNames.museo900, fontSize: 20, lineHeight: 25 },
  distance: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 19 },
  panel: {
    paddingTop: sizes.kPanelTop,
    paddingHorizontal: sizes.kGuildsStoreCardHorizontalPadding - sizes.kGuildsStoreCardBorderWidth,
    borderWidth: sizes.kGuildsStoreCardBorderWidth,
    borderTopWidth: 0,
    borderBottomLeftRadius: radii.panel,
    borderBottomRightRadius: radii.panel,
  },
  empty: {
    fontFamily: FontNames.museo500,
    fontSize: 16,
    lineHeight: sizes.kEmptyHeight,
    textAlign: 'center',
  },
  separator: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: sizes.kSeparatorHeight,
    paddingTop: 8,
    paddingHorizontal: 22,
  },
  line: { flex: 1, height: 3, borderRadius: 2, backgroundColor: StoreColors.line },
  sign: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: StoreColors.closed,
  },
  open: { backgroundColor: StoreColors.open },
  glyph: { width: 19, height: 20 },
});
