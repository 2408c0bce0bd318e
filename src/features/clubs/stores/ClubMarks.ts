/** What players are shown of clubs once, on whichever device. */
const lasting = [
  'hasSeenChatTooltip',
  'hasSeenCommunityGuidelineFTUE',
  'hasSeenContextMenuFTUE',
  'hasSeenEditTooltip',
  'hasSeenFirstRejectDialog',
  'hasSeenFriendsRelocationTooltip',
  'hasSeenGuildScreen',
  'hasSeenGuildsFirstJoinRequest',
  'hasSeenGuildsIntroMainFTUE',
  'hasSeenGuildsIntroSlidesFTUE',
  'hasSeenInfoTooltip',
  'hasSeenLeaderOfficerFTUE',
] as const;

/** And once in each club. */
export const marksOfMembership = [
  'hasSeenCreateCelebration',
  'hasSeenGuildsDailyGoalInlineNotif',
  'hasSeenJoinWelcomeOverlay',
  'hasSeenOfficerPromotion',
  'hasSeenPGLUnlockAnimation',
  'hasSeenPromotionCelebration',
] as const;

export const clubMarks = [...lasting, ...marksOfMembership] as const;
export type ClubMark = (typeof clubMarks)[number];
export type ClubMarks = Readonly<Partial<Record<ClubMark, boolean>>>;

/** In the order in which the club's chat shows them. Coins for the first club come after the welcome. */
export const kFirstUseInChat: readonly ClubMark[] = [
  'hasSeenCreateCelebration',
  'hasSeenJoinWelcomeOverlay',
  'hasSeenPromotionCelebration',
  'hasSeenOfficerPromotion',
  'hasSeenChatTooltip',
  'hasSeenCommunityGuidelineFTUE',
  'hasSeenInfoTooltip',
  'hasSeenLeaderOfficerFTUE',
];
