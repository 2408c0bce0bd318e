/*
 * Registers the core texts as a side effect of being imported: English is bundled, the others load
 * on demand.
 */
import { translations } from './translations';
import en from './texts/en';

translations.register({
  en,
  es: () => import('./texts/es'),
  fr: () => import('./texts/fr'),
  de: () => import('./texts/de'),
  it: () => import('./texts/it'),
  pt: () => import('./texts/pt'),
});
