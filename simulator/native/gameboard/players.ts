import { otherSeat, type Seat } from '../../rules/replay';
import { art } from './art';
import { dataCache } from './dataCache';
import type { Board } from './Board';

/** A player as the board shows one. */
export type Face = {
  readonly id: number;
  readonly name: string;
  readonly picture?: string | undefined;
  /** What lies around it. */
  readonly frame?: string | undefined;
  readonly isOnline?: boolean | undefined;
};

export function playersOf({ game, seat }: Board): readonly [Face, Face] {
  // The script knows their pictures, their names and who is there.
  const told = dataCache.now.attachedGame?.users ?? [];
  const faceOf = (own: Seat): Face => {
    const isFirst = (id: number) => id === game.created_by_user_id;
    const user = game.users?.find(({ id }) => isFirst(id) === (own === 0));
    const known = told.find(player => player?.id === user?.id);
    return {
      id: user?.id ?? 0,
      name: known?.displayName ?? user?.name ?? '?',
      picture: known?.profilePictureUrl,
      frame: known?.profileFrameUrl,
      isOnline: own !== seat && known?.isOnline,
    };
  };
  return [faceOf(0), faceOf(1)];
}

export const opponentOf = (board: Board): Face => playersOf(board)[otherSeat(board.seat)];

const kPracticeBot = 'file://profile_pic_soloplay.png';

export function pictureOf({ id, picture }: Face): string {
  if (picture === kPracticeBot) return art('sticker_gg');
  return picture ?? `/api/hubix/users/profile_picture?id=${id}&width=174&height=174`;
}
