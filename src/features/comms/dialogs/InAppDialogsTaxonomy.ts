/*
 * Counts views and button presses of dialogs under one shared kingdom, with the dialog's
 * identifier as the class that tells them apart.
 */
import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const kingdom = 'in_app_dialog';

/** What players do with the makers' dialogs. */
export class InAppDialogsTaxonomy {
  static trackView = (identifier: string) => countFlow({ kingdom, phylum: Taxonomy.view, class: identifier });
  static trackCtaClick = (identifier: string) => countFlow({ kingdom, phylum: Taxonomy.click, class: identifier });
}
