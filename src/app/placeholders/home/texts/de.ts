export default {
  placeholder_soon: 'BALD',
  placeholder_soon_Guilds: 'Otto malt noch die Schilder über den Türen. Clubs zum Beitreten gibt es noch nicht.',
  placeholder_soon_Leaderboard: 'Otto poliert noch den Pokal. Eine Bestenliste gibt es noch nicht.',
};
