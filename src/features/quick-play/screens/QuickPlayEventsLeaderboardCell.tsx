import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { showPlayerCards } from '@/features/discover';
import { getPackageImage } from '@/features/economy';
import type { LeaderboardUserModel } from '@/features/leaderboards';
import {
  LeaderboardRankView,
  LeaderboardRowColors,
  LeaderboardUserInfoView,
  LeaderboardUtils,
} from '@/features/leaderboards/later';
import type { UserModel } from '@/features/players';
import { getBoxTitle, showBoxPreview } from '@/features/rewards';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useDependency } from '@/ui/hooks/useDependency';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { AvatarSize, FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';
import { kRowHeight } from './leaderboardRows';

interface QuickPlayEventsLeaderboardCellProps {
  leaderboardUser: LeaderboardUserModel;
  /** The package that the place brings. */
  rewardPackageId: string | undefined;
  /** When the player opened the board; 0 for none. */
  lastSeenRankForCurrentUser: number;
  /** The player's own row, out of sight in the list. */
  isPinned?: boolean;
}

const isDialogThere = () => DependencyContainer.get(ScreenStoreTypes.Dialog).isShowingDialog;

function showCard(user: UserModel): void {
  QuickPlayEventsTaxonomy.trackLeaderboardProfileClicked();
  if (!isDialogThere()) void showPlayerCards({ users: [user] });
}

function showContents(packageId: string): void {
  QuickPlayEventsTaxonomy.trackLeaderboardMysteryBoxClicked();
  if (!isDialogThere()) void showBoxPreview(packageId);
}

function share(rank: number, view: unknown): void {
  QuickPlayEventsTaxonomy.trackShareClick();
  const text = (key: string) => sprintf(loc(key), rank);
  LeaderboardUtils.handleSharePressed(
    text('lrm3_quick_play_events_share_message'),
    text('lrm3_quick_play_events_share_message_short'),
    view,
  );
}

/** A row of the week's board: it opens the player's card, its box says what may be inside. */
export const QuickPlayEventsLeaderboardCell = observer(function QuickPlayEventsLeaderboardCell({
  leaderboardUser,
  rewardPackageId,
  lastSeenRankForCurrentUser,
  isPinned = false,
}: QuickPlayEventsLeaderboardCellProps) {
  const userStore = useDependency(DomainStoreTypes.User);
  const isNarrow = useIsNarrow();
  const user = leaderboardUser.isPlaceholder ? undefined : userStore.getUserByPlid(leaderboardUser.plid);
  const isOwn = user?.isCurrentUser ?? false;
  const player = (
    <View style={styles.player}>
      <LeaderboardRankView
        currentRank={leaderboardUser.rank}
        lastSeenRank={isOwn ? lastSeenRankForCurrentUser : undefined}
        shouldShowRankChange={isOwn}
        isPinned={isPinned}
      />
      <LeaderboardUserInfoView
        leaderboardUser={leaderboardUser}
        shouldShowScore
        scoreIcon={Images.qpe_icon_star_xsmall}
        onSharePressed={isOwn ? view => share(leaderboardUser.rank, view) : undefined}
        avatarSize={isPinned ? AvatarSize.Small : isNarrow ? AvatarSize.XXSmall : undefined}
        nameTextStyle={isPinned && styles.pinnedText}
        style={isNarrow && styles.narrow}
      />
    </View>
  );
  return (
    <View style={[styles.row, isOwn && !isPinned && styles.own, isPinned && styles.pinned]}>
      {user && !isOwn && !user.isBlockedUser ? (
        <BetterTouchableHighlight
          accessibilityRole="button"
          underlayColor={PrimaryColors.denim + HexOpacity(0.16)}
          onPress={() => showCard(user)}
          style={styles.touchable}
        >
          {player}
        </BetterTouchableHighlight>
      ) : (
        player
      )}
      {rewardPackageId !== undefined && !isPinned && <RewardThumbnail packageId={rewardPackageId} />}
    </View>
  );
});

const RewardThumbnail = observer(function RewardThumbnail({ packageId }: { packageId: string }) {
  const assetName = useDependency(DomainStoreTypes.Economy).getPackageModel(packageId)?.thumbnail_image;
  return assetName ? (
    <BetterTouchableOpacity
      activeOpacity={0.5}
      accessibilityRole="button"
      accessibilityLabel={getBoxTitle(assetName)}
      onPress={() => showContents(packageId)}
    >
      <Image source={getPackageImage(assetName)} resizeMode="contain" style={styles.box} />
    </BetterTouchableOpacity>
  ) : null;
});

export const kPinnedHeight = 66;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: kRowHeight, paddingRight: 12 },
  touchable: { flex: 1, height: '100%' },
  player: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 6 },
  own: { backgroundColor: LeaderboardRowColors.own },
  pinned: { height: kPinnedHeight, paddingRight: 14 },
  pinnedText: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 24, color: NeutralColors.white },
  narrow: { gap: 6 },
  box: { width: 44, height: 41 },
});
