import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { LocaleCode } from '@/core/text/LocaleCode';

/** What is counted of the offer of new languages. */
export class LocTaxonomy {
  static readonly languageSelectorDialogV2 = 'language_selector_diaog_v2';
  static readonly multiLanguage = 'multi_language';
  static readonly saved = 'saved';

  static trackLanguageSelectionDialogView(defaultLocale: LocaleCode | null): void {
    countDialog(defaultLocale, { family: Taxonomy.viewed });
  }

  static trackLanguageSelectionDialogComplete(
    defaultLocale: LocaleCode | null,
    selectedLocales: readonly LocaleCode[],
    saved: boolean,
  ): void {
    const family = saved ? LocTaxonomy.saved : Taxonomy.notNow;
    countDialog(defaultLocale, { family, genus: selectedLocales.join(',') });
  }
}

const countDialog = (defaultLocale: LocaleCode | null, details: { family: string; genus?: string }) =>
  countFlow({
    kingdom: LocTaxonomy.multiLanguage,
    phylum: LocTaxonomy.languageSelectorDialogV2,
    class: defaultLocale ?? undefined,
    ...details,
  });
