export default {
  fab_menu_title: 'Nueva partida',
  fab_close: 'Cerrar el menú',
  fab_start_game: 'Empezar partida',
  more_games_more_fun_tooltip: '<b>¡Más partidas, más diversión!</b> Juega todas las que quieras a la vez.',
};
