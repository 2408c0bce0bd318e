export default {
  game_invite_recipient_dialog_title: 'Ready to play?',
  game_invite_recipient_dialog_subtitle: '%s has invited you to a game. You go first!',
  game_invite_recipient_dialog_play_now: 'Play now',
};
