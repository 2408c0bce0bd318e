import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DooberEventsProgressBarRewardsFlow } from '../slots';
import { currentDooberEvent } from './DooberEventChallenge';
import type { MysteryBoxSpecialReward } from './MysteryBoxRewardsData';

/** Items for the event that runs at the moment. */
export class MysteryBoxEventReward implements MysteryBoxSpecialReward {
  private readonly challenge = currentDooberEvent();

  constructor(
    readonly productIdentifier: string,
    readonly grantedCount: number,
  ) {}

  private get progressBefore(): number {
    return DependencyContainer.get(DomainStoreTypes.MysteryBox).dooberEventCollectionProgressBeforeLastClaim;
  }

  get isActive(): boolean {
    return this.challenge ? this.challenge.goal >= this.progressBefore : false;
  }

  get percentComplete(): number {
    return this.challenge?.percentComplete ?? 0;
  }

  get dooberFastImageSource() {
    const source = this.challenge?.dooberImageSource;
    return source && 'uri' in source && source.uri ? { uri: source.uri } : null;
  }

  renderProgressBar() {
    return <DooberEventsProgressBarRewardsFlow grantedCount={this.grantedCount} progress={this.progressBefore} />;
  }
}
