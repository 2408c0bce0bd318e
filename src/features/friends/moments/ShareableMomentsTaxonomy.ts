/*
 * Sends the counts for a moment's dialog and for the choice of where to share it. One counter name
 * serves them all; kingdom tells the act, phylum the dialog, family the moment.
 */
import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const phyla = { shareMomentDialog: 'share_moment_dialog', shareOptionsDialog: 'share_options_dialog' } as const;

/**
 * Works in two steps: the class fixes act and dialog once, callers later give moment and number.
 * The counter's name is read only in the second step, when the class already exists.
 */
const countMoment =
  (kingdom: string, phylum: string) =>
  (family: string, value: number): void =>
    count({ counter: ShareableMomentsTaxonomy.shareableMoment, kingdom, phylum, family, value });

/** What players make of their great moments. Each takes the moment's word and its number. */
export class ShareableMomentsTaxonomy {
  static readonly shareableMoment = 'shareable_moment';
  static readonly shareMomentDialog = phyla.shareMomentDialog;
  static readonly shareOptionsDialog = phyla.shareOptionsDialog;

  static trackMomentView = countMoment(Taxonomy.view, phyla.shareMomentDialog);
  static trackMomentClick = countMoment(Taxonomy.click, phyla.shareMomentDialog);
  static trackMomentDismiss = countMoment(Taxonomy.dismiss, phyla.shareMomentDialog);
  static trackShareView = countMoment(Taxonomy.view, phyla.shareOptionsDialog);
  static trackShareDismiss = countMoment(Taxonomy.dismiss, phyla.shareOptionsDialog);

  /**
   * Written out because it also sends the chosen target as class, which countMoment has no place
   * for.
   */
  static trackShareClick = (target: string, family: string, value: number): void =>
    count({
      counter: ShareableMomentsTaxonomy.shareableMoment,
      kingdom: Taxonomy.click,
      phylum: phyla.shareOptionsDialog,
      class: target,
      family,
      value,
    });
}
