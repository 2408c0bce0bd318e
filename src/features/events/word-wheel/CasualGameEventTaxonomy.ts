/*
 * Turns what players see and do in the dialogs of casual game events into calls of countFlow. The
 * class says what happened: a view, a click, a close or a timeout. The kingdom says in which
 * dialog, and where a bonus variant exists it is chosen by whether the event is completed. Phylum,
 * genus and value come from one shared helper, save for the timeout, which knows just the
 * challenge. Nothing is kept between calls.
 */
import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { ChallengeModel } from '@/features/challenges';
import { type CasualGameEvent, CasualGameEventType } from './models/CasualGameEvent';

/**
 * The values go out in the counts, so changing one starts a new series there, while the keys can
 * be renamed freely.
 */
export const CasualGameEventFeatureTaxonomy = {
  bonus: 'bonus',
  bonusPage: 'bonus_page',
  bonusPurchaseConfirmation: 'bonus_purchase_confirmation',
  bonusPurchaseDialog: 'bonus_purchase_dialog',
  casualGame: 'casual_game',
  cooldownDialog: 'cooldown_dialog',
  easy: 'Easy',
  event: 'event',
  eventCooldownDialog: 'event_cooldown_dialog',
  eventPage: 'event_page',
  eventPurchaseConfirmation: 'event_purchase_confirmation',
  fifthTab: '5th_tab',
  gameMenu: 'game_menu',
  gameslist: 'gameslist',
  hard: 'Hard',
  medium: 'Medium',
  miniStore: 'mini_store',
  previousPuzzle: 'previous_puzzle',
  purchaseDialog: 'purchase_dialog',
  tutorial: 'Tutorial',
  wordWheel: 'word_wheel',
  wordWheelAdvancing: 'word_wheel_advancing',
  wordWheelBonus: 'word_wheel_bonus',
} as const;
const words = CasualGameEventFeatureTaxonomy;

/**
 * The helper below looks the type up without a fallback, so a further event type needs its entry
 * here.
 */
const typeWords = { [CasualGameEventType.WordWheelEvent]: words.wordWheel, [CasualGameEventType.Unknown]: '' } as const;

/** The event, and how far the player is. */
const about = ({ challengeModel, eventType, progress }: CasualGameEvent) => ({
  phylum: typeWords[eventType],
  genus: challengeModel.name,
  value: progress,
});

/** Counts what players see and do of casual game events. */
export class CasualGameEventTaxonomy {
  static trackInfoDialogViewed = (event: CasualGameEvent) =>
    countFlow({
      kingdom: event.isCompleted ? words.bonusPage : words.eventPage,
      class: Taxonomy.view,
      ...about(event),
    });

  static trackInfoDialogClickPlay = (event: CasualGameEvent) =>
    countFlow({
      kingdom: event.isCompleted ? words.bonusPage : words.eventPage,
      class: Taxonomy.click,
      ...about(event),
    });

  /**
   * A player who comes from a puzzle and closes the offer of an uncompleted event is counted as
   * purchase_dialog, close, previous_puzzle.
   */
  static trackInfoDialogPuzzlesForSale(event: CasualGameEvent, cameFromWebview: boolean, hasAccepted: boolean): void {
    countFlow({
      kingdom: event.isCompleted ? words.bonusPurchaseDialog : words.purchaseDialog,
      class: hasAccepted ? Taxonomy.click : Taxonomy.close,
      family: cameFromWebview ? words.previousPuzzle : words.gameMenu,
      ...about(event),
    });
  }

  /**
   * Takes the bare challenge, so it can be counted without a CasualGameEvent.
   */
  static trackInfoDialogTimedOut = ({ name }: ChallengeModel) =>
    countFlow({ kingdom: words.eventPage, class: Taxonomy.timedOut, genus: name });

  /**
   * Counts the answer to the question about the price, which comes after the offer counted by
   * trackInfoDialogPuzzlesForSale.
   */
  static trackPurchaseDialog(event: CasualGameEvent, isConfirmed: boolean): void {
    countFlow({
      kingdom: event.isCompleted ? words.bonusPurchaseConfirmation : words.eventPurchaseConfirmation,
      class: isConfirmed ? Taxonomy.click : Taxonomy.close,
      ...about(event),
    });
  }

  static trackNotEnoughCoins = (event: CasualGameEvent) =>
    countFlow({ kingdom: words.miniStore, class: Taxonomy.view, ...about(event) });
}
