export default {
  game_invite_recipient_dialog_title: 'Prêt à jouer ?',
  game_invite_recipient_dialog_subtitle: '%s t’invite à une partie. À toi de commencer !',
  game_invite_recipient_dialog_play_now: 'Jouer',
};
