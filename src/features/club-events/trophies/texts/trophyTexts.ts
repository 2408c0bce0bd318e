/*
 * Registers the trophy texts on import: English at once, the others through loaders.
 */
import { translations } from '@/core/text/translations';
import en from './en';

translations.register({
  en,
  es: () => import('./es'),
  fr: () => import('./fr'),
  de: () => import('./de'),
  it: () => import('./it'),
  pt: () => import('./pt'),
});
