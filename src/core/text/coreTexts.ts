import { registerTexts } from './translations';
import en from './texts/en';

registerTexts({
  en,
  es: () => import('./texts/es'),
  fr: () => import('./texts/fr'),
  de: () => import('./texts/de'),
  it: () => import('./texts/it'),
  pt: () => import('./texts/pt'),
});
