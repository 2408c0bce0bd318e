import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { TimeUtils } from '@/core/time/TimeUtils';
import { getPackageImage } from '@/features/economy';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Bubble } from '@/ui/controls/Bubble';
import { Piece } from '@/ui/controls/Piece';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { QuickPlayColors } from '../featureColours';
import { LeaderboardBadgeState } from '../leaderboard/QuickPlayEventsLeaderboardUIStore';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';
import { kLeaderboardRankless } from './kLeaderboardRankless';
import { LastWeekStrip } from './LastWeekStrip';

/** The lobby's strip: how the player's week goes, and the way to the leaderboard. Last week's results come first. */
export const QuickPlayEventsSubHeader = observer(function QuickPlayEventsSubHeader() {
  const leaderboardStore = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  const leaderboardUIStore = DependencyContainer.get(ScreenStoreTypes.QuickPlayEventsLeaderboard);
  const store = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  const { isEnabledAndOptedIn: isOpen } = leaderboardStore;
  if (leaderboardUIStore.shouldShowResults) return <LastWeekStrip />;
  if (!store.includeInEventsTab) return null;
  const press = () => {
    const { currentUserLeaderboardModel, numberOfRewards, tier = '' } = leaderboardStore;
    const rank = currentUserLeaderboardModel?.rank ?? 0;
    const isBadged = leaderboardUIStore.leaderboardBadgeState !== LeaderboardBadgeState.None;
    QuickPlayEventsTaxonomy.trackLeaderboardButtonClicked(isBadged, rank <= numberOfRewards, rank, tier);
    return store.openLeaderboard();
  };
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      activeOpacity={1}
      disabled={!isOpen}
      onPress={press}
      style={styles.strip}
    >
      <Piece
        face={QuickPlayColors.strip}
        back={isOpen ? QuickPlayColors.stripBack : MainColors.cardBack}
        depth={isOpen ? 4 : 0}
        radius={18}
        light={1}
        style={styles.piece}
        faceStyle={styles.face}
      >
        <Way />
        <Standing />
        {isOpen && (
          <Image
            source={Images.icon_caret_cell}
            tintColor={NeutralColors.slateFeather}
            resizeMode="contain"
            style={styles.arrow}
          />
        )}
      </Piece>
    </BetterTouchableOpacity>
  );
});

/** The prize, with a badge when something has changed, and how long the week still runs. */
const Way = observer(function Way() {
  const { timeLeft } = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  const { leaderboardBadgeState, shouldShowLeaderboard } = DependencyContainer.get(
    ScreenStoreTypes.QuickPlayEventsLeaderboard,
  );
  const isNarrow = useIsNarrow();
  return (
    <>
      <View>
        <Image
          source={getPackageImage('mystery_box_gold_06')}
          resizeMode="contain"
          style={isNarrow ? styles.smallBox : styles.box}
        />
        {leaderboardBadgeState !== LeaderboardBadgeState.None && (
          <Bubble value={1} fontSize={13} style={styles.badge} />
        )}
      </View>
      <View style={styles.texts}>
        <FittingText numberOfLines={1} style={styles.title}>
          {loc('home_tab_bar_leaderboard')}
        </FittingText>
        {shouldShowLeaderboard && timeLeft > 0 && (
          <FittingText numberOfLines={1} style={styles.time}>
            {sprintf(loc('quick_play_time_left'), TimeUtils.getLocalizedLongTimeIntervalText(timeLeft, true))}
          </FittingText>
        )}
      </View>
    </>
  );
});

const Standing = observer(function Standing() {
  const { currentUserLeaderboardModel: own } = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  return (
    <>
      <QuickPlayEventsLeaderboardRank rank={own?.rank} />
      <QuickPlayEventsLeaderboardScore score={own?.score ?? 0} />
    </>
  );
});

const QuickPlayEventsLeaderboardRank = observer(({ rank }: { rank: number | undefined }) => (
  <View style={styles.figure}>
    <FittingText numberOfLines={1} style={styles.number}>
      {rank === undefined ? kLeaderboardRankless : numberText(rank)}
    </FittingText>
    <FittingText numberOfLines={1} style={styles.unit}>
      {loc('lrm3_quick_play_rank')}
    </FittingText>
  </View>
));

const QuickPlayEventsLeaderboardScore = observer(({ score }: { score: number }) => (
  <View style={styles.figure}>
    <View style={styles.stars}>
      <Image source={Images.qpe_icon_star_xsmall} resizeMode="contain" style={styles.star} />
      <FittingText numberOfLines={1} style={styles.number}>
        {numberText(score)}
      </FittingText>
    </View>
    <FittingText numberOfLines={1} style={styles.unit}>
      {loc('quick_play_stars')}
    </FittingText>
  </View>
));

const styles = StyleSheet.create({
  strip: { width: '100%', minHeight: 66, marginBottom: 4 },
  piece: { flexGrow: 1 },
  face: { flexDirection: 'row', justifyContent: 'flex-start', paddingLeft: 9, paddingRight: 8, paddingVertical: 6 },
  box: { width: 62, height: 58, marginTop: -8 },
  smallBox: { width: 46, height: 43 },
  badge: {
    position: 'absolute',
    top: -10,
    right: -6,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 2,
    backgroundColor: MainColors.badge,
  },
  texts: { flex: 1, marginLeft: 7, marginRight: 4 },
  title: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 21, color: NeutralColors.quillInk },
  time: { fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 17, color: NeutralColors.slate },
  figure: {
    alignItems: 'center',
    minWidth: 54,
    paddingHorizontal: 4,
    borderLeftWidth: 1,
    borderLeftColor: QuickPlayColors.stripLine,
  },
  stars: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  star: { width: 19, height: 20 },
  number: { fontFamily: FontNames.museo900, fontSize: 21, lineHeight: 25, color: NeutralColors.quillInk },
  unit: { fontFamily: FontNames.museo300, fontSize: 13, lineHeight: 16, color: NeutralColors.slate },
  arrow: { width: 14, height: 18, marginLeft: 4 },
});
