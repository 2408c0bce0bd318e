export default {
  fab_menu_title: 'Nouvelle partie',
  fab_close: 'Fermer le menu',
  fab_start_game: 'Lancer une partie',
  more_games_more_fun_tooltip:
    '<b>Plus de parties, plus de plaisir !</b> Joue autant de parties que tu veux en même temps.',
};
