/** The account under which clubs write into their own chats. */
export const kClubWriter = 1_000_001;
