import type { HostInstance } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { EnergyFeatureTaxonomy, EnergyType } from '@/features/energy';
import { configOf, type SoloGoal, tokenCostOf } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import {
  hoursUntil,
  SoloChallengeEnergyCreateGame,
  SoloChallengeTaxonomy,
  SoloChallengeTokensSpendSource,
} from '../SoloChallengeTaxonomy';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import { countGoalPressed } from './countGoal';

/** No flight takes longer. The game does not wait for one that never lands. */
const kPatience = 3 * kSecondInMillis;

/** What flies to a button, for screens that show what there is. */
export interface SpentOnGoal {
  readonly cost: number;
  /** The place of the button's picture, in the window. */
  readonly iconPosition: { readonly x: number; readonly y: number };
  /** `finished` is false where the screen has gone meanwhile: no game begins then. */
  readonly onAnimationStopped: (result: { readonly finished: boolean }) => void;
}

interface PressedGoal {
  readonly series: SoloChallengeUIStore;
  readonly ladder: SoloChallenge;
  readonly goal: SoloGoal;
  /** The picture of the price on the button. */
  readonly icon: HostInstance | null;
}

/** Does what the button of a goal says. What is paid flies to it first, from screens that show what there is. */
export async function pressGoal({ goal, icon, ladder, series }: PressedGoal): Promise<void> {
  const status = series.ctaStatusOf(goal, ladder);
  const hadTickets = DependencyContainer.get(DomainStoreTypes.Energy).hasEnoughEnergy(
    EnergyType.SoloSeriesEnergy,
    configOf(goal).energy_cost ?? 0,
  );
  const wait = hoursUntil(goal);
  countGoalPressed(series, { goal, ladder }, status);
  if (status === Status.Energy) {
    if (!(await series.getTicketsFor(goal, ladder, EnergyFeatureTaxonomy.playButton))) return;
    const cost = configOf(goal).energy_cost ?? 0;
    if (!(await letFly(AppEvents.SoloChallengeLadderEnergySpent, cost, icon))) return;
  }
  if (status === Status.Tokens) {
    if (!(await letFly(AppEvents.SoloChallengeLadderTokensSpent, tokenCostOf(goal), icon))) return;
  }
  await series.handleGameCreateCTAPress(
    status,
    goal,
    ladder,
    series.shouldUseBatch3LadderCTANoConfirm,
    (isCreated, game) => {
      const { isSoloSeriesEnergyEnabled: hasTickets, multiSoloChallengeType: kind } = series.soloChallengeStore;
      const { SoloLadderNoTickets, SoloLadderTickets } = SoloChallengeEnergyCreateGame;
      const source = hadTickets ? SoloLadderTickets : SoloLadderNoTickets;
      if (isCreated && hasTickets && status !== Status.Tokens)
        SoloChallengeTaxonomy.trackCreateMiniLaddersSoloGame(goal, source, kind, game?.id);
      if (isCreated && status === Status.Tokens)
        SoloChallengeTaxonomy.trackTokensSpent(SoloChallengeTokensSpendSource.SoloChallengeLadder, goal, wait);
    },
  );
}

/** Whether the game is still wanted. */
async function letFly(event: string, cost: number, icon: HostInstance | null): Promise<boolean> {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  if (!icon || !eventEmitterService.hasListener(event)) return true;
  const iconPosition = await measureInWindowAsync(icon).catch(() => undefined);
  if (!iconPosition) return true;
  const flight = new Promise<{ readonly finished: boolean }>(onAnimationStopped =>
    eventEmitterService.emit(event, { cost, iconPosition, onAnimationStopped } satisfies SpentOnGoal),
  );
  const end = await promiseWithTimeout(flight, kPatience);
  return end?.finished !== false;
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.SoloChallengeLadderEnergySpent]: [spent: SpentOnGoal];
    [AppEvents.SoloChallengeLadderTokensSpent]: [spent: SpentOnGoal];
  }
}
