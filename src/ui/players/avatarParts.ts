import { featurePart } from '../featurePart';

/** What pictures of players read of a player. */
export interface AvatarUser {
  readonly displayName?: string | undefined;
  readonly id: number;
  readonly firstInitial: string;
  readonly isCurrentUser: boolean;
  readonly isOpenPracticePartnerBot: boolean;
  readonly isCelebribot: boolean;
  /** The name of the frame that the player wears. */
  readonly profileFrameImage?: string | null | undefined;
  /** The address of the player's picture for a square of so many points. */
  getImageUrl(size: number, socialPictureFormat: string): string | null;
}

/** The player's level on their picture: the achievements bring it. */
export const AchievementEmblem = featurePart<{ user: AvatarUser; size: number }>('AchievementEmblem');
