/*
 * Draws the picture on a card from the data that `buildUserData` has prepared. The emblem and the
 * streak exclude each other: when `showStreaks` is set, the avatar goes without its emblem to
 * leave the capsule room.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { StreaksCapsule } from '@/features/players';
import { Avatar } from '@/ui/players/Avatar';
import { AfterTurnConstants, CommonAfterTurnStyles } from '../dialog/AfterTurnConstants';
import type { AfterTurnUserData } from '../models/AfterTurnCellData';

/** The player whom a card is about, and how long the two have played day after day. */
export const CellAvatar = observer(function CellAvatar({ user }: { user: AfterTurnUserData | undefined }) {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  // A card whose game has no known opponent shows no picture.
  if (!user) return null;
  const { hubixId, rivalryStats, showStreaks } = user;
  return (
    <>
      <Avatar user={userStore.getUser(hubixId)} size={AfterTurnConstants.avatarSize} includeEmblem={!showStreaks} />
      {showStreaks && rivalryStats && (
        <StreaksCapsule rivalryStat={rivalryStats} style={CommonAfterTurnStyles.streak} />
      )}
    </>
  );
});
