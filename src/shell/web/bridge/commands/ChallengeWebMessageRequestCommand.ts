import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import type { WebParameters } from '../WebMessage';

export class ChallengeWebMessageRequestCommand {
  static getChallenge = ({ id }: WebParameters): unknown => {
    const { allCurrentChallenges } = DependencyContainer.get(DomainStoreTypes.Challenges);
    return allCurrentChallenges.find(challenge => challenge.id === id);
  };
}
