import { count } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

/** How many are ticked, whether the dialog offers a connection, and the kinds of all who are suggested. */
type Choice = readonly [numSelected: number, showFbConnect: boolean, userTypes: string];

const countDialog = (kingdom: string, choice?: Pick<CountRecord, 'class' | 'family' | 'genus'>): void =>
  count({
    counter: 'nux_start_game_dialog',
    phylum: 'cold_launch',
    kingdom,
    ...choice,
  });

const countChoice = (kingdom: string, [numSelected, showFbConnect, userTypes]: Choice): void =>
  countDialog(kingdom, {
    class: userTypes,
    family: String(numSelected),
    genus: showFbConnect ? 'with_fb_connect' : 'without_fb_connect',
  });

/** What new players do with the dialog that suggests their first opponents. */
export class NuxGuidedTourTaxonomy {
  static trackStartGameDialogView = (...choice: Choice) => countChoice(Taxonomy.view, choice);
  static trackStartGameDialogClick = (...choice: Choice) => countChoice(Taxonomy.click, choice);
  static trackStartGameDialogDismiss = (...choice: Choice) => countChoice(Taxonomy.dismiss, choice);
  static trackConfirmDialogPlayGameClicked = (...choice: Choice) => countChoice('play_game', choice);
  static trackConfirmationDialogDismiss = () => countDialog('confirm_dismiss');
  static trackConfirmationDialogCancel = () => countDialog('cancel_dismiss');
  static trackFBConnectCell = () => countDialog('connect_fb');
}
