import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const countRating = (phylum: string, word?: string, value?: number) =>
  countFlow({ kingdom: 'rate_me', phylum, class: word, value });

/** What players do when they are asked for a rating. */
export class RateMeTaxonomy {
  static trackDialogView = () => countRating(Taxonomy.viewed);
  static trackDialogNotNowClicked = () => countRating(Taxonomy.clicked, Taxonomy.notNow);
  static trackDialogRateUsClicked = () => countRating(Taxonomy.clicked, 'rate_us');
  static trackReviewRequestProcessed = (ok: boolean) =>
    countRating('review_requested', ok ? Taxonomy.success : Taxonomy.fail);
  static trackDialogStarRatingClicked = (stars: number) => countRating(Taxonomy.clicked, 'star_rating', stars);
}
