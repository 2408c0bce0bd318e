import { isSecureAddress } from '@/core/build/isSecureAddress';
import { getProfileFrameUrl } from '@/ui/pictures/getProfileFrameUrl';
import { botOf } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';

/** The board's header and narrow cards have no room for more. */
const kLongestName = 12;

/** Each goal has a bot of its own, though all are one player to the server. */
export const soloBots = {
  nameOf: (goalIndex: number, ladder: SoloChallenge | null | undefined): string =>
    String(botOf(ladder?.getGoalForIndex(goalIndex)).bot_name ?? ''),

  shortNameOf(goalIndex: number, ladder: SoloChallenge | null | undefined): string {
    const letters = Array.from(soloBots.nameOf(goalIndex, ladder));
    return letters.length > kLongestName ? `${letters.slice(0, kLongestName - 1).join('')}…` : letters.join('');
  },

  pictureOf(goalIndex: number, ladder: SoloChallenge | null | undefined): string {
    const { bot_picture_url } = botOf(ladder?.getGoalForIndex(goalIndex));
    return isSecureAddress(bot_picture_url) ? bot_picture_url : '';
  },

  frameOf(goalIndex: number, ladder: SoloChallenge | null | undefined): string | undefined {
    const { bot_profile_frame_id: id } = botOf(ladder?.getGoalForIndex(goalIndex));
    return id ? getProfileFrameUrl({ profileFrameImage: String(id) }) : undefined;
  },
};
