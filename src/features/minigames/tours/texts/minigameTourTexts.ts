/*
 * Registers the tour texts: English at once, the other languages as loaders.
 */
import { translations } from '@/core/text/translations';
import en from './en';

translations.register({
  en,
  de: () => import('./de'),
  es: () => import('./es'),
  fr: () => import('./fr'),
  it: () => import('./it'),
  pt: () => import('./pt'),
});
