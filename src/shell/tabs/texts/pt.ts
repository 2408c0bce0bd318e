export default {
  tab_events: 'Eventos',
  tab_games: 'Partidas',
  tab_guilds: 'Clubes',
  tab_inventory: 'Inventário',
  tab_leaderboard: 'Classificação',
  tab_social: 'Amigos',
  tab_store: 'Loja',
};
