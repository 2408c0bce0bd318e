import type { ConversationMessageModel } from '@/features/chat';
import { featurePart } from '@/ui/featurePart';

/** All that the goals' list shows of the club's goal. */
export const SharedGoalSection = featurePart<object>('SharedGoalSection');

export interface SharedGoalNoticeButtonProps {
  readonly isClaimable: boolean;
  /** For those who only hear the button. */
  readonly description: string;
}
/** What notices lead to. */
export const SharedGoalNoticeButton = featurePart<SharedGoalNoticeButtonProps>('SharedGoalNoticeButton');

/** The chat's card of a milestone. */
export const MilestoneMessage = featurePart<{ readonly message: ConversationMessageModel }>('MilestoneMessage');
