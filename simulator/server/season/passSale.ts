import { memory } from '../service';

/** Which passes of the season are to be had. */
export const passesOnSale = ['one', 'three', 'none'] as const;
export type PassSale = (typeof passesOnSale)[number];
export const passSale = memory<PassSale>(() => 'one');
