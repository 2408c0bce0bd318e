/*
 * Shows a club, named by a route parameter or a deep link, with its head, its members, the
 * player's friends among them and a button to join. useGuild reads the club from the store and has
 * loadGuild fetch it in full while the screen is focused and online. The spinner stays until both
 * the club and its members are settled. If the fetch fails, loadGuild tells the player and leads
 * back, provided the screen is still in front.
 */
import { useFocusEffect, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { belowBanner } from '@/shell/headers/BelowBanner';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { getDeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { AvatarRow } from '@/ui/players/AvatarRow';
import { ClubNeutralColors, FontNames, NeutralColors, spacing } from '@/ui/theme/tokens';
import { kClubButtonRoom } from '../controls/ClubButton';
import { ClubHead } from '../controls/ClubHead';
import { friendRowText } from '../controls/guildTexts';
import { isOutOfReach, UnreachableClubDialog } from '../controls/UnreachableClubDialog';
import { GuildGear } from '../members/GuildSettingsContextMenu';
import { GuildsMemberList } from '../members/GuildsMemberList';
import { useMembers } from '../members/useMembers';
import type { GuildModel } from '../models/GuildModel';
import { countClubView } from '../taxonomy/countClubView';
import { findLeagues } from '../neighbours';
import { GuildsInfoHeader, useFold } from './GuildsInfoHeader';
import { JoinPreviewButton } from './JoinPreviewButton';

const kTag = 'GuildPreview';

/** A club as it looks from outside. */
const GuildPreview = observer(function GuildPreview() {
  const route = useRoute();
  // The parameter wins, and the deep link is read only where it is undefined. The id may be a
  // number or a string, so it is made a string below; useGuild compares it strictly with the id it
  // has loaded.
  const { guildId = getDeepLinkInfo(route).info.qv_guild_id } = (route.params ?? {}) as { guildId?: number | string };
  const { guild, isLoading } = useGuild(String(guildId));
  const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  // Compares objects, not ids, so it relies on the store giving the same model for the player's
  // club in both places. The first test keeps a club that has not come yet from equalling a
  // missing own club.
  const isOwn = guild !== undefined && guild === currentGuild;
  // Ties the list to the head: the list reports its scrolling and the head gets the resulting
  // fold.
  const { fold, onScroll } = useFold();
  // Used in both heads, so the player can go back even before the club has come.
  const back = (
    <FocusedBackLayer>
      <HeaderLeftButton color={NeutralColors.white} />
    </FocusedBackLayer>
  );
  return (
    <View style={styles.screen}>
      {guild ? (
        <GuildsInfoHeader guild={guild} fold={fold} left={back} right={<GuildGear guild={guild} />} />
      ) : (
        <ClubHead style={styles.emptyHead}>{back}</ClubHead>
      )}
      <ScreenWithLoadingSpinner name={kTag} isLoading={isLoading} style={styles.screen}>
        {guild && (
          <>
            <GuildsMemberList
              guild={guild}
              isCurrentGuild={false}
              onScroll={onScroll}
              scrollEventThrottle={15}
              listHeaderComponent={<FriendRow guild={guild} />}
              listFooterComponent={isOwn ? null : <View style={styles.room} />}
            />
            {!isOwn && <JoinPreviewButton guild={guild} />}
          </>
        )}
      </ScreenWithLoadingSpinner>
    </View>
  );
});

export default belowBanner(GuildPreview);

/** The members whom the player knows. */
const FriendRow = observer(function FriendRow({ guild }: { guild: GuildModel }) {
  const friends = guild.guildFriendMembers(DependencyContainer.get(DomainStoreTypes.User).friends);
  // Without friends in the club the whole row goes, its margin included.
  if (friends.length === 0) return null;
  return (
    <View style={styles.friends}>
      <AvatarRow users={friends} avatarSize={40} avatarSpaceBetween={-10} maxAvatars={4} />
      <FittingText numberOfLines={2} minimumFontScale={0.5} style={styles.friendText}>
        {friendRowText(friends)}
      </FittingText>
    </View>
  );
});

/** The club with all its members. What fails while something else is in front is asked for again on the way back. */
function useGuild(guildId: string) {
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const guild = DependencyContainer.get(DomainStoreTypes.Guilds).getGuild(Number(guildId));
  // Holds an id and not a flag. When the screen changes from club 12 to club 15, isLoaded is false
  // at once, with nothing to reset.
  const [loadedId, setLoadedId] = useState<string>();
  const areMembersTried = useMembers(guild);
  const isLoaded = loadedId === guildId;
  useFocusEffect(
    useCallback(() => {
      // The effect runs on focus, and again in a focused screen when the id, the connection or
      // isLoaded changes. That is how a failed load gets another try once the network is back,
      // while a loaded club is not fetched twice.
      if (!isOnline || isLoaded) return undefined;
      // Each run has its own flag, cleared when the screen loses focus or the effect starts anew.
      // A late failure then brings up no dialog and leads nowhere, while a late success is still
      // recorded.
      let isInFront = true;
      void loadGuild(guildId, () => isInFront).then(hasCome => hasCome && setLoadedId(guildId));
      return () => void (isInFront = false);
    }, [guildId, isLoaded, isOnline]),
  );
  // A club with no member ids counts as settled without waiting for useMembers. With no club yet,
  // the comparison is false.
  const areMembersKnown = areMembersTried || guild?.memberUserPlids.length === 0;
  // Offline there is no spinner, whatever is still open. After a failed fetch online it stays,
  // since loadedId is not set.
  return { guild, isLoading: isOnline && !(isLoaded && areMembersKnown) };
}

/** Where the club cannot be had, the player is told so and led back, unless they have gone on. Never fails. */
async function loadGuild(guildId: string, isInFront: () => boolean): Promise<boolean> {
  const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  try {
    const guild = await guildsStore.fetchGuildFull(guildId);
    // Thrown into the catch below, so that an empty answer takes the same way as a failed request.
    if (!guild) throw new Error('The answer holds no club');
    countClubView(guild);
    return true;
  } catch (error) {
    // Comes before the check of what is in front, so an unreachable club is forgotten even if the
    // player has moved on.
    if (isOutOfReach(error)) forgetClub(guildId);
    // Without a network the screen says so itself, and tries again later.
    if (!isInFront() || !DependencyContainer.get(DomainStoreTypes.Connectivity).isOnline) return false;
    // Waits until the dialog is gone. The player may have left the screen by then, so the flag is
    // asked again; otherwise the step back would close whatever they went on to.
    await tellFailure(error);
    if (isInFront()) DependencyContainer.get(ServiceTypes.Navigation).navigateBack();
    return false;
  }
}

/** Nothing leads to the club any more. */
function forgetClub(guildId: string): void {
  DependencyContainer.get(DomainStoreTypes.Guilds).invites.removeInboxInvitation(guildId);
  const leagues = findLeagues();
  // Undefined where there are no leagues or no board, and then nothing is fetched.
  const isListed = leagues?.currentGuildLeaderboard?.isInLeaderboard(Number(guildId));
  // Not awaited, so the player's error dialog does not wait for the board.
  if (isListed) void leagues?.fetchCurrentGuildLeaderboard(true);
}

function tellFailure(error: unknown): Promise<void> {
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const controller = dialogUIStore.show(() =>
    isOutOfReach(error) ? (
      <UnreachableClubDialog error={error} />
    ) : (
      <ErrorDialog errorObject={error} debugMessage="Error getting guild members" loggingTag={kTag} />
    ),
  );
  // Resolves on dismissal, however the dialog is closed, which lets loadGuild hold back the
  // navigation until then.
  return controller.whenDismissed;
}

/**
 * The room below the list takes its height from the club button's own constant, so the last
 * members can be scrolled clear of the join button.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ClubNeutralColors.bg },
  emptyHead: { height: 44, justifyContent: 'center' },
  friends: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: spacing.listSide + 8,
    marginBottom: 12,
  },
  friendText: { flex: 1, fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 20, color: NeutralColors.quillInk },
  room: { height: kClubButtonRoom },
});
