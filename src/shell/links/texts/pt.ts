export default {
  link_missing_title: 'Esta mesa ainda não está posta',
  link_missing_message: 'Seu link leva a uma parte do jogo que o Otto ainda está construindo. Volte em breve!',
  create_sorry_title: 'Desculpe',
  create_error_yourself: 'Você não pode jogar contra você: saberia sempre quais são as letras.',
  link_game_title: 'Jogar com %s?',
  link_game_message: 'Um link convida você para uma nova partida.',
  link_game_play: 'Jogar',
  link_game_not_now: 'Agora não',
};
