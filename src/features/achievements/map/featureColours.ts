import { NeutralColors, semantic } from '@/ui/theme/tokens';

/** What a stretch of the map lies on. */
export interface GroundColours {
  readonly sky: string;
  /** Hills in the distance, and nearer ones. */
  readonly far: string;
  readonly near: string;
  /** Ledges that books lie on, what shows below them, and the rock that bears them. */
  readonly ledge: string;
  readonly ledgeBack: string;
  readonly rock: string;
}

const ground = (
  ...[sky, far, near, ledge, ledgeBack, rock]: readonly [string, string, string, string, string, string]
) => ({ sky, far, near, ledge, ledgeBack, rock }) satisfies GroundColours;

/** From the lowest stretch to the highest. */
export const grounds: readonly GroundColours[] = [
  ground('#D8ECC9', '#C2DFB3', '#ADD1A1', '#F1F9DF', '#7FA873', '#97C08A'),
  ground('#FBE3B8', '#F5D099', '#EDBD7C', '#FFF2D5', '#C98B4B', '#E0A766'),
  ground('#FFDCE5', '#FCC8D7', '#F6B3C9', '#FFF2F5', '#D27A9C', '#EE9DB9'),
  ground('#BFD9C9', '#AACCB7', '#94BCA4', '#E6F3E7', '#5C8A6E', '#7BA88B'),
  ground('#FFC8A6', '#FFB995', '#FBA583', '#FFE2C8', '#D9795A', '#EE9673'),
  ground('#CBBEF5', '#B9A9EE', '#A794E4', '#EEE8FF', '#6B55B8', '#8E7AD6'),
  ground('#BCE6EA', '#A4DBE1', '#8CCDD5', '#ECFAFA', '#4A97A3', '#6FB7C2'),
  ground('#E8DFCC', '#DBCFB6', '#CDBEA0', '#FAF5E8', '#97815B', '#B5A27E'),
  ground('#A9A6DC', '#9692CF', '#827DC1', '#DCDAF7', '#4B4690', '#6560AA'),
  ground('#F3CBEF', '#EBB8E7', '#E0A3DC', '#FFF1FD', '#A85FA6', '#C983C6'),
];

/** In place of all that where a device is slow. */
export const kPlainGround = '#ffa484';

export const LevelMapColors = {
  /** Beside the map on wide screens. */
  sides: NeutralColors.black,
  lockedBanner: '#CFC9D8',
  lockedBannerBack: '#9D95AB',
  lockedName: '#5D566B',
  /** The grounds of a reward that can be claimed, and of one that is still to come. */
  reward: ['#FFF6DD', '#FFDF9F'],
  rewardBack: semantic.rewardBack,
  rewardAhead: '#FFF8EF',
  rewardAheadBack: '#DFAE93',
  /** Below the white capsule with a level’s number. */
  capsuleBack: '#D5B9A8',
  sun: '#FFF6DC',
  book: '#BF2D2F',
  author: '#62503F',
  pagesTray: '#0A05286B',
} as const;
