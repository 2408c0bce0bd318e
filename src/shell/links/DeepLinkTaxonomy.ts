import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';

/** In characters. Anybody can write a link, and put anything into it. */
const kLongestWord = 64;

const isWord = (value: unknown): boolean =>
  typeof value === 'number' || (typeof value === 'string' && value.length <= kLongestWord);

/** Counts followed links, in the words that each brings along. */
export class DeepLinkTaxonomy {
  static trackDeepLink(parameters: DeepLinkParameters): void {
    const words: DeepLinkParameters = Object.fromEntries(
      Object.entries(parameters).filter(([, value]) => isWord(value)),
    );
    const { qv_action, qv_user_id } = words;
    count({
      counter: words.qv_counter ?? Taxonomy.flows,
      kingdom: words.qv_kingdom ?? Taxonomy.deeplink,
      phylum: words.qv_phylum ?? qv_action,
      class: words.qv_class,
      family: words.qv_family,
      genus: words.qv_genus,
      value: words.qv_value ?? qv_user_id,
      attribute: words.qv_milestone,
    });
  }
}
