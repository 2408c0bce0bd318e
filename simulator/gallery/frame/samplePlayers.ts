import { getProfilePicUrl } from '@/ui/pictures/getProfilePicUrl';
import type { AvatarUser } from '@/ui/players/avatarParts';

const player = (id: number, name: string, more: Partial<AvatarUser> = {}): AvatarUser => ({
  id,
  firstInitial: name.slice(0, 1),
  isCurrentUser: false,
  isOpenPracticePartnerBot: false,
  isCelebribot: false,
  getImageUrl: size => getProfilePicUrl(id, size, `${location.origin}/api/pictures/player_${name.toLowerCase()}.webp`),
  ...more,
});

const names = ['Maya', 'Greta', 'Leo', 'Amina', 'Tomas', 'Ines', 'Suki', 'Noor', 'Hana', 'Rosa'];

/** People of the simulated world. Those with an even id are online. */
export const samplePlayers: readonly AvatarUser[] = names.map((name, index) => player(index + 1, name));

export const playerWithoutPicture = player(12, 'Yannick', { getImageUrl: () => null });
export const playerWithBrokenPicture = player(14, 'Nobody');

/** Frames come from the game's servers: this one is drawn on the spot. */
export const goldenFrame = {
  uri: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 84 84"><g fill="none" stroke-width="7"><circle cx="42" cy="43.5" r="37" stroke="#B5650C"/><circle cx="42" cy="41" r="37" stroke="#FFC23C"/></g><circle cx="42" cy="41" r="39.5" fill="none" stroke="#FFE9A8" stroke-width="2"/></svg>`,
  )}`,
};
