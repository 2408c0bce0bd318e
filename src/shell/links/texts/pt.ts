export default {
  link_missing_title: 'Esta mesa não existe aqui',
  link_missing_message: 'Seu link leva a algo que não existe neste app.',
  create_sorry_title: 'Desculpe',
  create_error_yourself: 'Você não pode jogar contra você: saberia sempre quais são as letras.',
  link_game_title: 'Jogar com %s?',
  link_game_message: 'Um link convida você para uma nova partida.',
  link_game_play: 'Jogar',
  link_game_not_now: 'Agora não',
};
