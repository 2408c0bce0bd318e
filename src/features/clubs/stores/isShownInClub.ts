import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type ConversationMessageModel, MessageType } from '@/features/chat';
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

const isBlocked = (plid: number): boolean =>
  DependencyContainer.get(DomainStoreTypes.User).getUserByPlid(plid)?.isBlockedUser === true;

/** Whether the club's chat shows a message: nothing of blocked players, and no request for a game that is over. Observable. */
export function isShownInClub(message: ConversationMessageModel): boolean {
  const { meta, plid, text } = message;
  const type = meta?.type ?? MessageType.plaintext;
  const isDrawnElsewhere = guildMessageViews.find(type) !== undefined;
  // Removed members are not talked about.
  if (type === MessageType.guildKick || !isOfThisGoal(message)) return false;
  if (isBlocked(isSystemMessage(message) ? subjectOf(message) : plid)) return false;
  if (isSystemMessage(message)) return isDrawnElsewhere || told.includes(type);
  if (!text) return false;
  if (type === MessageType.guildDailyPuzzleResult) return isDrawnElsewhere;
  return !DependencyContainer.get(DomainStoreTypes.Guilds).gameRequests.isRequestGameMessageExpired(message);
}
