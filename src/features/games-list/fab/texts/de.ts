export default {
  fab_menu_title: 'Neues Spiel',
  fab_close: 'Menü schließen',
  fab_start_game: 'Spiel starten',
  more_games_more_fun_tooltip: '<b>Mehr Spiele, mehr Spaß!</b> Spiel so viele gleichzeitig, wie du magst.',
};
