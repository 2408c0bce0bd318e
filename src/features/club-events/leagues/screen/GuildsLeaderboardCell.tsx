/*
 * Draws one club of the board: rank, icon, name and trophies, with the prizes of its rank at the
 * end. The row comes ready from `LeagueRows`, and the guild store tells whether it is the player's
 * own club, which gets a gradient and other text colours. A press on the row is tracked and then
 * leads to the club's page. The score is read in a small observer of its own, apart from the rest
 * of the cell.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { numberText } from '@/core/text/numberText';
import { GuildsIconSize } from '@/features/clubs';
import { ClubAccentColors, ClubSurfaceColors, GuildsIcon, nameOf } from '@/features/clubs/later';
import { LeaderboardRankView, LeaderboardRow } from '@/features/leaderboards/later';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { LeagueColors } from '../../featureColours';
import { RankPrizes } from '../rewards/RankPrizes';
import { GuildsLeaderboardTaxonomy } from '../taxonomy/GuildsLeaderboardTaxonomy';
import { kGuildsLeaderboardCellHeight, type LeagueRow, rewardsOf } from './LeagueRows';

/**
 * Tracks the press first, then picks the page: the player's own club opens its info page, which
 * needs no id, and another club opens a preview, which is told the `guildId`.
 */
function openClub({ guild, user }: LeagueRow): void {
  GuildsLeaderboardTaxonomy.trackLeaderboardRankClicked(guild, user.rank);
  // Compares the objects themselves, not their ids. This holds as long as the rows and the guild
  // store share one object per club; a copy would open the preview for the player's own club.
  const isOwn = guild === DependencyContainer.get(DomainStoreTypes.Guilds).currentGuild;
  const destination = isOwn
    ? { routeName: NavigationRouteName.GuildsInfo }
    : { routeName: NavigationRouteName.GuildPreview, params: { guildId: guild.guildId } };
  // `void` marks that the result of the navigation is not waited for.
  void DependencyContainer.get(ServiceTypes.Navigation).navigate(destination);
}

/** A club of the league, with what its rank brings. */
export const GuildsLeaderboardCell = observer(function GuildsLeaderboardCell({
  row,
  hasDivider,
}: {
  row: LeagueRow;
  hasDivider: boolean;
}) {
  const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const isNarrow = useIsNarrow();
  // This rank feeds both the number on the left and the prizes on the right, so the two agree.
  const { guild, rank } = row;
  // The same test by identity as in `openClub`, so that the highlighted row is also the one that
  // opens the info page.
  const isOwn = guild === currentGuild;
  const { startColor, endColor } = ClubAccentColors.playerGradient;
  // The gradient has to stay the first child: it fills the row, and what comes after it is painted
  // on top.
  return (
    <View style={[styles.row, hasDivider && styles.divided]}>
      {isOwn && <Gradient colors={[startColor, endColor]} end={{ x: 1, y: 0 }} style={StyleSheet.absoluteFill} />}
      <LeaderboardRow
        onPress={() => openClub(row)}
        end={<RankPrizes rewards={rewardsOf(row)} rank={rank} height={isNarrow ? 30 : 36} />}
      >
        <LeaderboardRankView currentRank={rank} />
        <GuildsIcon
          name={guild.guildIcon}
          size={GuildsIconSize.Small}
          tier={guild.tier}
          iconSideLength={isNarrow ? 38 : 44}
        />
        <View style={styles.texts}>
          <FittingText numberOfLines={1} style={[styles.name, isOwn && styles.ownName]}>
            {nameOf(guild)}
          </FittingText>
          <Trophies row={row} isOwn={isOwn} />
        </View>
      </LeaderboardRow>
    </View>
  );
});

/** Alone, so that new trophies draw nothing else. */
const Trophies = observer(function Trophies({ row, isOwn }: { row: LeagueRow; isOwn: boolean }) {
  // `score` must be read here and not passed in as a number. MobX redraws the observer that reads
  // a value, so reading it in the cell would redraw icon, name and prizes with each change.
  return (
    <View style={styles.trophies}>
      <Image source={Images.trophy_icon_clubs} style={styles.trophy} />
      <FittingText numberOfLines={1} maxFontSizeMultiplier={1.1} style={[styles.count, isOwn && styles.ownCount]}>
        {numberText(row.user.score)}
      </FittingText>
    </View>
  );
});

/**
 * The height is shared with `LeagueRows`, from which the list takes its places without measuring.
 * A row of another height would shift the scroll positions. The hairline lies inside the height
 * and adds nothing to it.
 */
const styles = StyleSheet.create({
  row: { height: kGuildsLeaderboardCellHeight, backgroundColor: MainColors.cardBackground },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: MainColors.cellDivider },
  texts: { flex: 1, minWidth: 0 },
  name: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
  ownName: { color: ClubSurfaceColors.ownName },
  trophies: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  trophy: { width: 17, height: 17 },
  count: { ...Fonts.label2, fontSize: 15, lineHeight: 19, color: NeutralColors.slate },
  ownCount: { color: LeagueColors.ownFigure },
});
