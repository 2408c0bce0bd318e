import type { CountRecord } from '@/core/analytics/CountRecord';
import { names } from '@/core/utils/names';
import { CarouselCellTaxonomy } from './CarouselCellTaxonomy';

/** Where a feature's cell is laid out. */
export const CarouselCellLayout = names('EventsTab', 'FeatureCarousel');
export type CarouselCellLayout = keyof typeof CarouselCellLayout;

/** What a cell is given by the list that it stands in. */
export interface CarouselCellProps {
  readonly section: string;
  readonly index: number;
  readonly layout: CarouselCellLayout;
  /** Which of its feature's pages this is, if there are several. */
  readonly entryId?: string | undefined;
  readonly getOnClickTaxonomy?: ((section: string, index: number) => CountRecord | undefined) | undefined;
  readonly extraOnClickHandler?: ((section: string) => void) | undefined;
}

/** Handles the press on a cell: the list around it hears of it and it is counted before the cell acts. */
export const pressOnCell =
  ({ section, index, extraOnClickHandler, getOnClickTaxonomy }: CarouselCellProps, act: () => unknown) =>
  (): void => {
    extraOnClickHandler?.(section);
    CarouselCellTaxonomy.track(getOnClickTaxonomy?.(section, index));
    act();
  };
