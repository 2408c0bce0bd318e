export default {
  game_invite_recipient_dialog_title: 'Lust auf ein Spiel?',
  game_invite_recipient_dialog_subtitle: '%s lädt dich zu einem Spiel ein. Du fängst an!',
  game_invite_recipient_dialog_play_now: 'Jetzt spielen',
};
