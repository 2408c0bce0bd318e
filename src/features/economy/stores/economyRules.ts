import { ExplainedValue } from '@/core/explained/ExplainedValue';
import type { RulesService } from '@/core/rules/RulesService';
import type { EconomyStore } from './EconomyStore';

/** By product; "coin" stands for the balance. */
type Counts = Readonly<Record<string, number>>;

/** Lets the servers choose content by what players have. */
export function registerEconomyRules(store: EconomyStore, rulesService: RulesService): void {
  const held = (key: string) => (key === 'coin' ? store.coinBalance : store.inventoryItemMap.get(key)?.uses);
  const check = (name: string, fails: (count: number | undefined, limit: number) => boolean) => (counts: Counts) => {
    const culprit = Object.entries(counts).find(([key, limit]) => fails(held(key), limit))?.[0];
    return culprit === undefined ? new ExplainedValue(true) : new ExplainedValue(false, `${name}: ${culprit}`);
  };
  rulesService.registerRule(
    'haveItems',
    check('haveItem', (count, least) => count === undefined || count < least),
  );
  rulesService.registerRule(
    'notHaveItems',
    check('notHaveItem', (count = 0, most) => count > most),
  );
  rulesService.registerRule('isAdsFree', (isWanted = true) => new ExplainedValue(store.hasNoAds === isWanted));
}
