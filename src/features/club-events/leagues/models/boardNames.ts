/** The clubs that play with each other, each known by its id. */
export const kGuildLeaderboard = 'guilds_league';
/** Before a club's id: its members. */
export const kGuildMemberLeaderboard = 'guilds_members_';
