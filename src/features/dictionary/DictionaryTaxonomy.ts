/*
 * Turns dictionary events into analytics records. The static methods below pick the labels for one
 * event and pass them through countWord to countFlow, under the kingdom 'dictionary' and with the
 * word as genus. No state is kept.
 */
import { countFlow } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

/**
 * Without a word the genus key is left out, not sent as undefined. The record is spread last, so
 * its fields win over the two set here.
 */
const countWord = (genus: string | undefined, record: Partial<CountRecord>): void =>
  countFlow({
    kingdom: 'dictionary',
    ...(genus !== undefined && { genus }),
    ...record,
  });

/** Where a word is read: in the small dialog over the board, there during the tour, or on the screen. */
const phylumOf = (isDialog = false, fromFtue = false) => {
  // The tour flag counts in a dialog alone: (false, true) still gives 'full_dialog'.
  if (!isDialog) return 'full_dialog';
  return fromFtue ? 'ftue_3' : 'mini_dialog';
};

/** Counts what players do with the dictionary. */
export class DictionaryTaxonomy {
  static trackDictionaryScreenView(word?: string, isDialog?: boolean, fromFtue?: boolean): void {
    countWord(word, { phylum: phylumOf(isDialog, fromFtue), class: Taxonomy.viewed });
  }

  static trackFullDefinitionPress(word: string, isDialog?: boolean, fromFtue?: boolean): void {
    countWord(word, { phylum: phylumOf(isDialog, fromFtue), class: 'full_definition', family: Taxonomy.clicked });
  }

  static trackSpeakerPress(word: string, isDialog?: boolean, fromFtue?: boolean): void {
    countWord(word, { phylum: phylumOf(isDialog, fromFtue), class: 'sound', family: Taxonomy.clicked });
  }

  static trackSearchedForWord(word: string): void {
    countWord(word, { phylum: 'search_box', class: 'searched' });
  }

  /**
   * An empty or absent attribute is sent as null.
   */
  static trackDialogClosed(word: string, attribute?: string, isDialog?: boolean, fromFtue?: boolean): void {
    countWord(word, {
      phylum: phylumOf(isDialog, fromFtue),
      class: Taxonomy.dismiss,
      attribute: attribute || null,
    });
  }
}
