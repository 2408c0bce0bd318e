import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type ConversationMessageModel, hasShape, MessageType } from '@/features/chat';
import { isSystemMessage, subjectOf } from '../models/clubMessages';
import { guildMessageViews } from '../slots';

const told: readonly unknown[] = [
  MessageType.guildJoin,
  MessageType.guildLeave,
  MessageType.guildPromote,
  MessageType.guildPromoteOfficer,
  MessageType.guildBoostPurchase,
];

/** The milestones of earlier goals have gone with them. */
function isOfThisGoal({ creationTime, meta }: ConversationMessageModel): boolean {
  if (meta?.type !== MessageType.guildSharedGoalMilestoneCompleted) return true;
  const goals = DependencyContainer.find(ScreenStoreTypes.GuildsSharedGoals);
  return goals?.shouldShowSharedGoalMilestoneCompleteMessage(creationTime) === true;
}

const userStore = () => DependencyContainer.get(DomainStoreTypes.User);

/** Whether the club's chat shows a message: nothing of blocked players, and no request for a game that is over. Observable. */
export function isShownInClub(message: ConversationMessageModel): boolean {
  const { meta, plid, text } = message;
  const type = meta?.type ?? MessageType.plaintext;
  const isDrawnElsewhere = guildMessageViews.find(type) !== undefined;
  // Removed members are not talked about.
  if (type === MessageType.guildKick || !isOfThisGoal(message)) return false;
  const hasText = Boolean(text && hasShape(text));
  if (isSystemMessage(message)) {
    const subject = userStore().getUserByPlid(subjectOf(message));
    // The app says it in its own words where it knows whom it is about.
    const canBeSaid = hasText || Boolean(meta?.systemText || subject);
    return !subject?.isBlockedUser && (isDrawnElsewhere || (told.includes(type) && canBeSaid));
  }
  if (!hasText || userStore().getUserByPlid(plid)?.isBlockedUser) return false;
  if (type === MessageType.guildDailyPuzzleResult) return isDrawnElsewhere;
  return !DependencyContainer.get(DomainStoreTypes.Guilds).gameRequests.isRequestGameMessageExpired(message);
}
