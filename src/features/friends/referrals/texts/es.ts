export default {
  game_invite_recipient_dialog_title: '¿Jugamos?',
  game_invite_recipient_dialog_subtitle: '%s te invita a una partida. ¡Empiezas tú!',
  game_invite_recipient_dialog_play_now: 'Jugar ahora',
};
