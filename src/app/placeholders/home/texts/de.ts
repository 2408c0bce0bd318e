export default {
  placeholder_soon: 'BALD',
  placeholder_soon_Leaderboard: 'Otto poliert noch den Pokal. Eine Bestenliste gibt es noch nicht.',
};
