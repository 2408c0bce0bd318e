import { type ImageName, Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { loc } from '@/core/text/loc';
import { AchievementUtils } from '../../AchievementUtils';
import { kNumLevelsPerGenre } from '../../models/achievementConstants';
import { type GroundColours, grounds } from '../featureColours';
import type { LevelMapFlavor } from '../LevelMapFlavor';
import type { ScrollAnimation } from '../scrollAnimations';
import '../texts/mapTexts';

export const AnimatedElementLocation = { Center: 0, Left: 1, Right: 2 } as const;
export type AnimatedElementLocation = (typeof AnimatedElementLocation)[keyof typeof AnimatedElementLocation];

/** Something that stands beside the road. Lengths in points. */
export interface AnimatedElement {
  readonly image: ImageName;
  readonly location: AnimatedElementLocation;
  /** Below the upper edge of the stretch’s books. */
  readonly topMargin: number;
  /** From the edge that it stands at. Negative, some of it lies outside the map. */
  readonly sideMargin?: number;
  readonly width: number;
  readonly height: number;
  /** How far the picture is moved to the right within its place. */
  readonly imageShift?: number;
  readonly scrollAnimationConfig: readonly ScrollAnimation[];
}

/** How a stretch of the map looks. */
export interface GenreLook {
  readonly bannerColor: string;
  /** The colour of the road that has been walked, and of levels that are reached. */
  readonly color: string;
  /** On that colour. */
  readonly textColor: string;
  /** What its last level gives where levels give no frames. */
  readonly tilesetRewardId: string;
  readonly elements: readonly AnimatedElement[];
}

const twoDigits = (number: number): string => String(number).padStart(2, '0');

/** A stretch of the map: the books of five levels, and what it is about. */
export class GenreDefinition {
  readonly minLevel: number;
  readonly maxLevel: number;
  readonly background: { readonly ground: GroundColours | null };
  readonly foreground: {
    readonly color: string;
    readonly textColor: string;
    readonly firstBookOnLeft: boolean;
    readonly road: Picture;
  };
  readonly bodyElements: readonly AnimatedElement[] | null;
  readonly tilesetRewardId: string;

  /** @param number from 1, at the foot of the map */
  constructor(
    flavor: LevelMapFlavor,
    readonly number: number,
    private readonly look: GenreLook,
  ) {
    const { color, elements, textColor, tilesetRewardId } = look;
    this.maxLevel = number * kNumLevelsPerGenre;
    this.minLevel = this.maxLevel - kNumLevelsPerGenre + 1;
    this.background = { ground: flavor.enableBackground ? grounds[number - 1]! : null };
    this.foreground = {
      color,
      textColor,
      // So that books stand left and right in turn along the whole map.
      firstBookOnLeft: number % 2 === 1,
      road: Images[`map_road_${twoDigits(number)}` as ImageName],
    };
    this.bodyElements = flavor.enableAnimatedElements ? elements : null;
    this.tilesetRewardId = tilesetRewardId;
  }

  get banner(): { readonly color: string; readonly name: string } {
    return { color: this.look.bannerColor, name: loc(`genre_banner_${this.number}`) };
  }

  readonly isLeftBook = (level: number): boolean =>
    AchievementUtils.isLeftBook(this.foreground.firstBookOnLeft, level, this.minLevel);

  /** Null for a level of another stretch. */
  bookOpenImageForLevel(level: number): Picture | null {
    if (level < this.minLevel || level > this.maxLevel) return null;
    return Images[`level_book_current_${twoDigits(level)}` as ImageName];
  }
}
