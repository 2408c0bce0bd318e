import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { LeaderboardUserModel } from '@/features/leaderboards';

const kPictureSize = 50;
/** Stands in the place of a name that the board is not to show. */
const kNobody = '?';

/** A row around the player, as the board shows it at the end of a game. Called while observing. */
function cellOf({ plid, rank, score }: LeaderboardUserModel) {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const { rankRewards, tier } = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const user = userStore.getUserByPlid(plid);
  const shown = user?.isBlockedUser ? undefined : user;
  const isCurrentUser = user?.isCurrentUser ?? false;
  const nobody = loc(`rewarded_leaderboards_list_cell_${user ? 'blocked' : 'unknown'}_user`);
  return {
    displayName: shown?.displayName ?? nobody,
    hubixId: shown?.id ?? 0,
    isCurrentUser,
    mysteryBoxThumbnail: economyStore.getPackageModel(rankRewards[rank - 1])?.thumbnail_image,
    playerName: shown?.displayName ?? kNobody,
    rank,
    score,
    ...(user && { tier: isCurrentUser ? (tier ?? null) : null }),
    ...(shown && {
      profilePictureUrl: shown.getImageUrl(
        kPictureSize,
        DependencyContainer.get(DomainStoreTypes.Config).getString('FacebookProfileUrlFormatter'),
      ),
    }),
  };
}

export const leaderboardCells = (users: readonly LeaderboardUserModel[]) => users.map(cellOf);
