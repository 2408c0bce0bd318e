import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import '../map/texts/mapTexts';

/** Each level is a book. */
export const titleOfBook = (level: number): string => loc(`lrm3_achievement_book_title_${level}`);

/** “by Homer Inkwell” */
export const authorOfBook = (level: number): string =>
  sprintf(loc('lrm3_achievement_by_author'), loc(`lrm3_achievement_book_author_${level}`));
