/** What profiles ask of stores that other features bring. Each may be missing. */
import type { LocaleCode } from '@/core/text/LocaleCode';

declare module '@/core/container/Token' {
  interface Expected {
    profile: {
      /** The languages in which practice partners play. */
      PracticePartnersStore: { readonly botEnabledLocales: readonly LocaleCode[] };
    };
  }
}
