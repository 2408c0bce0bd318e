import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import type { GiftLink } from './GiftLink';
import { GrantFailureReason, GrantResult } from './GrantResult';

const { Claimed, ConnectionError, Expired, Unknown } = GrantFailureReason;

/** How long the gift waits for the packages, which hold the names of what it brings. */
const kPatience = 10 * kSecondInMillis;

/** How often the gift is asked for while answers get lost. Each time the request repeats itself, too. */
const kAttempts = 3;

const failed = (reason: GrantFailureReason, message: string) => new GrantResult(null, { message, reason });

const refusals: ReadonlyMap<unknown, readonly [GrantFailureReason, string]> = new Map<
  unknown,
  readonly [GrantFailureReason, string]
>([
  [404, [Expired, 'not found']],
  [412, [Claimed, 'claim throttled']],
  [422, [Claimed, 'already claimed']],
]);

/** Nobody knows whether the server has heard of it. */
const isUnanswered = (error: unknown): boolean => (error as { status?: unknown }).status === undefined;

async function grant({ grantId, trackingOverrides }: GiftLink, isWanted: () => boolean) {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await economyStore.grantPackage(grantId, undefined, trackingOverrides);
    } catch (error) {
      const isHopeful = attempt < kAttempts && isUnanswered(error) && connectivityStore.isOnline && isWanted();
      if (!isHopeful) throw error;
    }
  }
}

function failureOf(error: unknown, id: string): GrantResult {
  const { status } = error as { status?: unknown };
  const refusal = refusals.get(status);
  if (refusal) return failed(refusal[0], `Grant received error code ${String(status)}, package ${id} ${refusal[1]}`);
  return failed(isUnanswered(error) ? ConnectionError : Unknown, `Unexpected error: ${String(error)}`);
}

/** Asks the server for the gift of a link. The server decides which player gets what. Never fails. */
export async function claimGift(link: GiftLink): Promise<GrantResult> {
  const { grantId } = link;
  if (grantId === '') return failed(Unknown, 'The link names no gift');
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const isSamePlayer = samePlayer();
  const isReady = await comesTrue(() => economyStore.packagesValidated, kPatience);
  if (!isReady) return failed(ConnectionError, 'The packages have not come');
  if (!isSamePlayer()) return failed(Unknown, 'The player has left');
  try {
    const answer = await grant(link, isSamePlayer);
    if (answer) return new GrantResult(answer.reward_package ?? grantId, null, answer);
    return failed(Unknown, `No error or response from granting package ${grantId} given`);
  } catch (error) {
    // It may have been given, and only the answer lost.
    economyStore.refreshInventory();
    return failureOf(error, grantId);
  }
}
