export default {
  fab_menu_title: 'New game',
  fab_close: 'Close the menu',
  fab_start_game: 'Start a game',
  more_games_more_fun_tooltip: '<b>More games, more fun!</b> Play as many as you like side by side.',
};
