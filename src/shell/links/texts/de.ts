export default {
  link_missing_title: 'Diesen Tisch gibt es hier nicht',
  link_missing_message: 'Dein Link führt zu etwas, das es in dieser App nicht gibt.',
  create_sorry_title: 'Tut uns leid',
  create_error_yourself: 'Gegen dich selbst kannst du nicht spielen. Du würdest ja alle Buchstaben kennen.',
  link_game_title: 'Mit %s spielen?',
  link_game_message: 'Ein Link lädt dich zu einem neuen Spiel ein.',
  link_game_play: 'Spielen',
  link_game_not_now: 'Nicht jetzt',
};
