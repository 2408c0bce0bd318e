export default {
  placeholder_soon: 'SOON',
  placeholder_soon_Guilds: 'Otto is still painting the signs over the doors. There are no clubs to join yet.',
  placeholder_soon_Leaderboard: 'Otto is still polishing the cup. There is no leaderboard yet.',
};
