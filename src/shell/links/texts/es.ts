export default {
  link_missing_title: 'Esta mesa no está aquí',
  link_missing_message: 'Tu enlace lleva a algo que esta app no tiene.',
  create_sorry_title: 'Lo sentimos',
  create_error_yourself: 'No puedes empezar una partida contra ti. Siempre sabrías qué letras hay.',
  link_game_title: '¿Jugar con %s?',
  link_game_message: 'Un enlace te invita a una partida nueva.',
  link_game_play: 'Jugar',
  link_game_not_now: 'Ahora no',
};
