export default {
  fab_menu_title: 'Nuova partita',
  fab_close: 'Chiudi il menu',
  fab_start_game: 'Inizia a giocare',
  more_games_more_fun_tooltip: '<b>Più partite, più divertimento!</b> Giocane quante ne vuoi insieme.',
};
