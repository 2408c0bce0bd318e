export default {
  fab_menu_title: 'Nova partida',
  fab_close: 'Fechar o menu',
  fab_start_game: 'Começar partida',
  more_games_more_fun_tooltip: '<b>Mais partidas, mais diversão!</b> Jogue quantas quiser ao mesmo tempo.',
};
