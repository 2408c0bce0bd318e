export default {
  tab_events: 'Eventos',
  tab_games: 'Partidas',
  tab_guilds: 'Clubes',
  tab_inventory: 'Inventario',
  tab_leaderboard: 'Clasificación',
  tab_social: 'Amigos',
  tab_store: 'Tienda',
};
