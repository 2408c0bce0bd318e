import { observer } from 'mobx-react-lite';
import type { ConversationMessageModel } from '@/features/chat';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { GuildsChatSharedGoalsMilestoneComplete } from './GuildsChatSharedGoalsMilestoneComplete';

/** A message may name any milestone: one that the goal lacks has no card. */
export default observer(function MilestoneMessage({ message }: { message: ConversationMessageModel }) {
  const { milestoneConfig } = DependencyContainer.get(DomainStoreTypes.GuildsSharedGoals);
  const index: unknown = message.meta?.['guildsSharedGoalMilestoneIndex'];
  const isKnown = Number.isInteger(index) && milestoneConfig?.milestones[index as number] !== undefined;
  return isKnown ? <GuildsChatSharedGoalsMilestoneComplete milestoneIndex={index as number} /> : null;
});
