import type { ConversationMessageModel } from '@/features/chat';
import { featurePart } from '@/ui/featurePart';

/** All that the goals' list shows of the club's goal. */
export const SharedGoalSection = featurePart<object>('SharedGoalSection');

/** The chat's card of a milestone. */
export const MilestoneMessage = featurePart<{ readonly message: ConversationMessageModel }>('MilestoneMessage');
