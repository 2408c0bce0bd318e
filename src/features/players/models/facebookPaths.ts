import { getBucketedImageSize } from '@/ui/pictures/pictureSizes';

/** In a size that suits the device. */
const picture = (): string => {
  const size = getBucketedImageSize(100);
  return `picture.width(${size}).height(${size})`;
};

/** Where the social network has the signed-in player's record. */
export const getCurrentUserPath = (): string =>
  `me/?fields=id,first_name,last_name,name,${picture()},installed,locale,gender&limit=512`;

export const getUserPath = (id: string): string =>
  `${encodeURIComponent(id)}/?fields=id,first_name,last_name,installed,locale,${picture()},gender&limit=512`;

/** Their friends who have the game. */
export const getFriendsPath = (id: string): string =>
  `${encodeURIComponent(id)}/friends?fields=id,first_name,last_name,installed,locale,gender,${picture()}&limit=512`;

/** Those of the signed-in player's friends who can be invited. */
export const getInvitableExcludingFriendsPath = (ids: readonly string[]): string =>
  `me/invitable_friends?fields=id,name,picture&limit=512&excluded_ids=[${ids.map(encodeURIComponent).join()}]`;
