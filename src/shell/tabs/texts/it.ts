export default {
  tab_events: 'Eventi',
  tab_games: 'Partite',
  tab_guilds: 'Club',
  tab_inventory: 'Inventario',
  tab_leaderboard: 'Classifica',
  tab_social: 'Amici',
  tab_store: 'Negozio',
};
