/*
 * Counts what becomes of the drawer with suggestions after a move. Each method goes through
 * `countDrawer`, which sets the common kingdom, so the events can be found together. A view turns
 * the row of cards into one string of short codes and adds their number: a "your move" card
 * followed by a nudge gives class `ym-nu` and value 2.
 */
import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { AfterTurnCellType } from './models/AfterTurnCellType';

const atux = 'atux';

/**
 * The `Record` type makes a new cell type fail to compile until it has a code here. Codes have to
 * be distinct and free of "-", or a joined row could no longer be taken apart.
 */
const abbreviations: Readonly<Record<AfterTurnCellType, string>> = {
  [AfterTurnCellType.YourMove]: 'ym',
  [AfterTurnCellType.Nudge]: 'nu',
  [AfterTurnCellType.Rematch]: 're',
  [AfterTurnCellType.PickMyMatch]: 'pmm',
  [AfterTurnCellType.Motd]: 'motd',
  [AfterTurnCellType.PlaySomeoneNew]: 'psn',
  [AfterTurnCellType.SoloChallengePlay]: 'scp',
  [AfterTurnCellType.SoloChallengePayCoin]: 'scc',
  [AfterTurnCellType.SoloChallengePayToken]: 'sct',
  [AfterTurnCellType.SoloChallengePayEnergy]: 'sce',
  [AfterTurnCellType.SoloChallengeWatchToEarn]: 'scw',
  [AfterTurnCellType.FlashSoloChallengePlay]: 'fscp',
  [AfterTurnCellType.FlashSoloChallengePayCoin]: 'fscc',
  [AfterTurnCellType.FlashSoloChallengePayToken]: 'fsct',
  [AfterTurnCellType.FlashSoloChallengePayEnergy]: 'fsce',
  [AfterTurnCellType.FlashSoloChallengeWatchToEarn]: 'fscw',
  [AfterTurnCellType.DailyChallenge]: 'dc',
  [AfterTurnCellType.LightningRound]: 'lr',
  [AfterTurnCellType.Invite]: 'inv',
  [AfterTurnCellType.PushNotification]: 'pn',
  [AfterTurnCellType.QPE]: 'qpe',
  [AfterTurnCellType.WordHuntPlayableMove]: 'whm',
  [AfterTurnCellType.WordHuntResourceBuythrough]: 'whb',
  [AfterTurnCellType.MemoryMatchPlayableMove]: 'mmm',
  [AfterTurnCellType.MemoryMatchResourceBuythrough]: 'mmb',
  [AfterTurnCellType.ClubQuickJoin]: 'cqj',
};

/** The analytics join them with "-" to tell what stood in the drawer. */
export const getCellTypeAbbreviation = (cellType: AfterTurnCellType): string => abbreviations[cellType];

/**
 * The details are spread last and may be left out; an event without them carries neither class nor
 * value.
 */
const countDrawer = (phylum: string, details: { readonly class?: string; readonly value?: number } = {}): void =>
  countFlow({
    kingdom: atux,
    phylum,
    ...details,
  });

/** What players do with the suggestions after a move. */
export class AfterTurnTaxonomy {
  /** The cards from left to right. */
  static ATUXDialogView = (cellTypes: readonly AfterTurnCellType[]): void =>
    countDrawer(Taxonomy.viewed, { class: cellTypes.map(getCellTypeAbbreviation).join('-'), value: cellTypes.length });
  static ATUXDialogDismiss = (): void => countDrawer(Taxonomy.dismissed);
  static motdAvatarLoadError = (): void => countDrawer('motd_avatar_load_error');
}
