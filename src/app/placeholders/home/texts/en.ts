export default {
  placeholder_soon: 'SOON',
  placeholder_soon_Leaderboard: 'Otto is still polishing the cup. There is no leaderboard yet.',
};
