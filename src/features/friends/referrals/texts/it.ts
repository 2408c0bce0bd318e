export default {
  game_invite_recipient_dialog_title: 'Giochiamo?',
  game_invite_recipient_dialog_subtitle: '%s ti invita a una partita. Cominci tu!',
  game_invite_recipient_dialog_play_now: 'Gioca ora',
};
