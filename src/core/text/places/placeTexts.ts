import { translations } from '../translations';
import en from './texts/en';

/** Countries and states by code: not every device's script engine can name them itself. */
translations.register({
  en,
  es: () => import('./texts/es'),
  fr: () => import('./texts/fr'),
  de: () => import('./texts/de'),
  it: () => import('./texts/it'),
  pt: () => import('./texts/pt'),
});
