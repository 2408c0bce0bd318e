import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import type { BridgedCasualChallenge } from '../neighbours';
import type { WebParameters } from '../WebMessage';

const games = () => DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
const screens = () => DependencyContainer.get(ScreenStoreTypes.CasualGameEvent);

const findChallenge = (id: unknown): BridgedCasualChallenge | undefined =>
  games().currentChallenges.find(({ challengeModel }) => challengeModel.id === id);

/** The puzzles of casual game events, which are web pages. */
export class CasualGameWebMessageRequestCommand {
  static recordProgress = async (parameters: WebParameters): Promise<unknown> => {
    const { challengeId, goalNumber, status, score, gameData } = parameters;
    if (status === 'complete') screens().setWaitingForInterstitial(true);
    return games().recordProgress(challengeId, goalNumber, status, score, gameData);
  };

  /** Answers the coins that are left, or less than nothing. */
  static buyPowerup = async ({ challengeId }: WebParameters): Promise<unknown> => games().usePowerup(challengeId);

  /** Answers -1 for an unknown package. */
  static getPackageCost = ({ packageId }: WebParameters): number =>
    DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(String(packageId))?.coin_cost ?? -1;

  static seenFTUE = ({ challengeId }: WebParameters): void => {
    const challenge = findChallenge(challengeId);
    if (challenge) screens().markSeenFTUE(challenge);
  };

  static showInfoDialog = async ({ challengeId }: WebParameters): Promise<unknown> => {
    screens().setWaitingForInterstitial(false);
    const challenge = findChallenge(challengeId);
    const shouldShowNextPuzzle = challenge ? await screens().showInfoDialog(challenge, true) : false;
    if (!games().isBonusPuzzleEnabled) return shouldShowNextPuzzle;
    return { ...(challenge && { challenge: challenge.challengeModel }), shouldShowNextPuzzle };
  };
}
