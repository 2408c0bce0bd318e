import { action } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ChallengeStatus } from '../models/challengeKinds';
import type { ChallengesStore } from './ChallengesStore';

const { Draft, Published } = ChallengeStatus;
const otherThan = (status: ChallengeStatus): ChallengeStatus => (status === Draft ? Published : Draft);

/** Players see no drafts, whatever their device has stored. */
const allowed = (status: ChallengeStatus): ChallengeStatus =>
  DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu ? status : Published;

/** Shows developers the drafts of challenges in place of the published ones. */
export class ChallengeDrafts {
  constructor(private readonly store: ChallengesStore) {}

  hideFromPlayers(): void {
    this.updateActiveChallengeStatus(this.store.activeChallengeStatus);
    this.updateSeasonPassChallengeStatus(this.store.seasonPassChallengeStatus);
    this.updateMinigameChallengeStatus(this.store.minigameChallengeStatus);
  }

  /** Switches all challenges between those that are published and the drafts. */
  readonly toggleActiveChallengeStatus = (): void => {
    const status = otherThan(this.store.activeChallengeStatus);
    this.updateActiveChallengeStatus(status);
    this.updateSeasonPassChallengeStatus(status);
    this.updateMinigameChallengeStatus(status);
  };

  readonly toggleSeasonPassChallengeStatus = (): void =>
    this.updateSeasonPassChallengeStatus(otherThan(this.store.seasonPassChallengeStatus));

  readonly toggleMinigameChallengeStatus = (): void =>
    this.updateMinigameChallengeStatus(otherThan(this.store.minigameChallengeStatus));

  readonly updateActiveChallengeStatus = action((status: ChallengeStatus): void => {
    this.store.activeChallengeStatus = allowed(status);
  });

  readonly updateSeasonPassChallengeStatus = action((status: ChallengeStatus): void => {
    this.store.seasonPassChallengeStatus = allowed(status);
  });

  readonly updateMinigameChallengeStatus = action((status: ChallengeStatus): void => {
    this.store.minigameChallengeStatus = allowed(status);
  });
}
