import { countFlow } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const countInvite = (record: Omit<CountRecord, 'counter' | 'kingdom'>) =>
  countFlow({ kingdom: 'lapser_invite', ...record });

/** What becomes of invitations to old friends. `value` is the friend's id, `attribute` the game's. */
export class LapserInviteTaxonomy {
  /** `phylum` is the reason. */
  static trackDialogNotShown = (phylum: string) => countInvite({ class: Taxonomy.notShown, phylum });

  static trackDialogShown = (phylum: string, options: readonly string[], value: number, attribute: number) =>
    countInvite({ class: Taxonomy.view, phylum, family: options.join(), value, attribute: String(attribute) });

  static trackDialogClicked = (phylum: string, value: number, attribute: number, family: string) =>
    countInvite({ class: Taxonomy.clicked, phylum, family, value, attribute: String(attribute) });
}
