export default {
  link_missing_title: 'There’s no such table here',
  link_missing_message: 'Your link leads to something that this app doesn’t have.',
  create_sorry_title: 'Sorry',
  create_error_yourself: 'You can’t start a game against yourself. You’d always know the letters.',
  link_game_title: 'Play with %s?',
  link_game_message: 'A link invites you to a new game.',
  link_game_play: 'Play',
  link_game_not_now: 'Not now',
};
