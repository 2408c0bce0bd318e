/*
 * Gives the info dialog the texts for its two buttons, chosen by the state of the event. Where
 * puzzles are for sale, the main text is joined by its price, in coins or as a film. The stores
 * are fetched at each call, so a dialog that observes them gets fresh texts when it renders again.
 */
import type { ReactNode } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { FilmLabel } from '@/ui/buttons/FilmLabel';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { CasualGameEvent } from '../models/CasualGameEvent';
import { advanceCtaOf, openPuzzlesText } from '../models/eventTexts';
import { CasualGameEventState } from '../models/CasualGameEventState';
import { PuzzlePaymentType } from '../stores/puzzlePrices';

const { BasicUnlocked, BonusForSale, BonusUnlocked, Completed, Locked, UnlockForSale } = CasualGameEventState;
const store = () => DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
const screens = () => DependencyContainer.get(ScreenStoreTypes.CasualGameEvent);

/** What a button says whose price is a film. */
function W2EButtonText({ text }: { text: string }) {
  // A component of its own, because priceTextOf is a plain function that returns early and cannot
  // hold a hook. The offer of a film is thus reported when the label mounts, not at each render.
  useMountEffect(() => DependencyContainer.get(ScreenStoreTypes.WatchToEarn).reportSurfaced('CasualGameEvent'));
  return <FilmLabel text={text} />;
}

/** Nothing more is to pay where the player has paid, and the puzzles did not open. */
function priceTextOf(event: CasualGameEvent, text: string): ReactNode {
  const price = store().isPaid(event) ? undefined : screens().pricingInfo(event);
  if (price?.type === PuzzlePaymentType.WatchToEarn) return <W2EButtonText text={text} />;
  return price ? <PriceLabel text={text} price={price.package.coin_cost ?? 0} /> : text;
}

export function primaryTextOf(event: CasualGameEvent, state: CasualGameEventState): ReactNode {
  // Functions instead of finished texts, so that only the one for the current state is worked out.
  // Prices are not asked for unless something is for sale.
  const texts = {
    [BasicUnlocked]: () => event.introCtaText,
    [BonusUnlocked]: () => screens().introCtaBonusText(event),
    [Completed]: () => event.eventCompletedButtonText,
    [Locked]: () => event.lockedPuzzleButtonText,
    [UnlockForSale]: () => priceTextOf(event, advanceCtaOf(event)),
    [BonusForSale]: () => priceTextOf(event, openPuzzlesText(store().numBonusPuzzlesPerSet)),
  };
  return texts[state]();
}

/** Below the button: what comes without it. */
export function secondaryTextOf(event: CasualGameEvent, state: CasualGameEventState): string | undefined {
  // Once the event has run out, neither a countdown nor a coming free set makes sense.
  if (event.challengeModel.isExpired) return undefined;
  if (state === Locked || state === UnlockForSale) return event.lockedCountdownText;
  return state === BonusForSale ? event.bonusDialogSecondaryText(store().numBonusPuzzlesPerSet) : undefined;
}
