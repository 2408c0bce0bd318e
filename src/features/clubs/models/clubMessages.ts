import { type ConversationMessageModel, MessageType } from '@/features/chat';

type Message = Pick<ConversationMessageModel, 'meta' | 'plid'>;

/** The accounts under which clubs themselves write. */
const kFirstClubWriter = 1_000_000;
const kLastClubWriter = 1_999_999;

/** What only a club itself can say: from a member it is plain text. */
const announcements: ReadonlySet<unknown> = new Set([
  MessageType.guildJoin,
  MessageType.guildLeave,
  MessageType.guildKick,
  MessageType.guildPromote,
  MessageType.guildPromoteOfficer,
  MessageType.guildBoostPurchase,
  MessageType.guildSharedGoalMilestoneCompleted,
]);

export const isSystemMessage = ({ meta, plid }: Message): boolean =>
  plid >= kFirstClubWriter && plid <= kLastClubWriter && announcements.has(meta?.type);

/** The account that an announcement is about. */
export const subjectOf = ({ meta }: Message): number => Number(meta?.plid) || 0;
