import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { TrophyGain } from './TrophyGain';

/** On the card of films: what each brings. */
export default observer(() => (
  <TrophyGain trophies={DependencyContainer.get(DomainStoreTypes.GuildsTrophy).watchToEarnTrophyReward} />
));
