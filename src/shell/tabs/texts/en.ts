export default {
  tab_events: 'Events',
  tab_games: 'Games',
  tab_guilds: 'Clubs',
  tab_inventory: 'Inventory',
  tab_leaderboard: 'Leaderboard',
  tab_social: 'Friends',
  tab_store: 'Store',
};
