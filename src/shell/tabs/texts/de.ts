export default {
  tab_events: 'Events',
  tab_games: 'Spiele',
  tab_guilds: 'Clubs',
  tab_inventory: 'Inventar',
  tab_leaderboard: 'Bestenliste',
  tab_social: 'Freunde',
  tab_store: 'Shop',
};
