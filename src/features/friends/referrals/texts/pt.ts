export default {
  game_invite_recipient_dialog_title: 'Vamos jogar?',
  game_invite_recipient_dialog_subtitle: '%s convidou você para uma partida. Você começa!',
  game_invite_recipient_dialog_play_now: 'Jogar agora',
};
