import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { type AfterTurnCellType, afterTurnCards } from '@/features/after-turn';
import { isBeginner } from '../home/homeRules';
import { nextBotOf } from '../home/nextBot';
import { kindNames } from '../models/kindNames';
import type { SoloPayment } from '../models/SoloChallengeCtaStatus';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';

/** What a card is called by what its game costs. A running one is played on with the first. */
const cellNames = {
  Free: 'Play',
  Energy: 'PayEnergy',
  Tokens: 'PayToken',
  WatchToEarn: 'WatchToEarn',
  Pay: 'PayCoin',
} as const satisfies Record<SoloPayment, string>;

/** The one card that a ladder has now: its next game can be had in one way only. */
function cellTypeOf(kind: SoloChallengeMultiType): AfterTurnCellType | undefined {
  const series = DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).getStoreByMultiType(kind);
  const { attachedGameId } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const next = nextBotOf(series);
  if (!next || isBeginner() || series.soloChallengeStore.activeCurrentChallengeGame?.id === attachedGameId)
    return undefined;
  const status = series.ctaStatusOf(next.goal, next.ladder);
  const payment = status === 'Continue' ? 'Free' : status;
  return payment in cellNames ? `${kindNames[kind]}${cellNames[payment as SoloPayment]}` : undefined;
}

/** After a move in another game the next bot is suggested, too. */
export function registerSoloCards(): void {
  for (const kind of Object.values(SoloChallengeMultiType)) {
    for (const name of Object.values(cellNames)) {
      const cellType = `${kindNames[kind]}${name}` as const;
      afterTurnCards.register({
        cellType,
        canShow: () => cellTypeOf(kind) === cellType,
        load: async () => ({ default: (await import('./soloCard')).soloCard(cellType) }),
      });
    }
  }
}
