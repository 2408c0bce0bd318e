export default {
  tab_events: 'Events',
  tab_games: 'Spiele',
  tab_guilds: 'Clubs',
  tab_inventory: 'Sammlung',
  tab_leaderboard: 'Bestenliste',
  tab_social: 'Freunde',
  tab_store: 'Shop',
};
