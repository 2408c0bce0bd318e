import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { featurePart } from '@/ui/featurePart';
import type { SourceType } from './models/SourceType';
import type { UserModel } from './models/UserModel';

/** A player, or the kind of a cell that stands among them and holds none. */
export type CarouselItem = UserModel | SourceType;

export interface PlayerCarouselProps {
  readonly data: readonly CarouselItem[];
  /** Draws each cell in place of the usual one, which shows players only. Keep it the same, or all cells are drawn anew. */
  readonly renderItem?: ((item: CarouselItem, index: number) => ReactElement | null) | undefined;
  /** The width of each cell, with the gap beside it; the usual cell's unless given. */
  readonly itemWidth?: number | undefined;
  readonly style?: StyleProp<ViewStyle>;
  readonly onScrollEndDrag?: (() => void) | undefined;

  // For the usual cells
  readonly playerInfoRender?: ((user: UserModel) => ReactNode) | undefined;
  /** "Play" where it answers nothing. */
  readonly actionButtonTitle?: ((user: UserModel) => string) | undefined;
  /** Whether a player's button shines, because something waits there. */
  readonly isToActOn?: ((user: UserModel) => boolean) | undefined;
  readonly onPress?: ((user: UserModel, index: number) => void) | undefined;
  readonly onCTAPress?: ((user: UserModel, index: number) => void) | undefined;
  /** The events that open a cell's tooltip and make its button pulse. */
  readonly getTooltipEventForCellIndex?: ((index: number) => string | undefined) | undefined;
  readonly getPulseAnimationEventForCellIndex?: ((index: number) => string | undefined) | undefined;
  readonly uxcEnabled?: boolean | undefined;
}

/** A row of players to swipe through. */
export const PlayerCarousel = featurePart<PlayerCarouselProps>('PlayerCarousel');
