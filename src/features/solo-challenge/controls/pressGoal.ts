import type { HostInstance } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { EnergyFeatureTaxonomy } from '@/features/energy';
import { configOf, type SoloGoal, tokenCostOf } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';

/** No flight takes longer. The game does not wait for one that never lands. */
const kPatience = 3 * kSecondInMillis;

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
  if (status === Status.Energy) {
    if (!(await series.getTicketsFor(goal, ladder, EnergyFeatureTaxonomy.playButton))) return;
    await letFly(AppEvents.SoloChallengeLadderEnergySpent, configOf(goal).energy_cost ?? 0, icon);
  }
  if (status === Status.Tokens) await letFly(AppEvents.SoloChallengeLadderTokensSpent, tokenCostOf(goal), icon);
  await series.handleGameCreateCTAPress(status, goal, ladder, series.shouldUseBatch3LadderCTANoConfirm);
}

async function letFly(event: string, cost: number, icon: HostInstance | null): Promise<void> {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  if (!icon || !eventEmitterService.hasListener(event)) return;
  const iconPosition = await measureInWindowAsync(icon).catch(() => undefined);
  if (!iconPosition) return;
  const flight = new Promise<void>(onAnimationStopped =>
    eventEmitterService.emit(event, { cost, iconPosition, onAnimationStopped }),
  );
  await promiseWithTimeout(flight, kPatience);
}
