export default {
  link_missing_title: 'Dieser Tisch ist noch nicht gedeckt',
  link_missing_message: 'Dein Link führt zu einem Teil des Spiels, an dem Otto noch baut. Schau bald wieder vorbei!',
  create_sorry_title: 'Tut uns leid',
  create_error_yourself: 'Gegen dich selbst kannst du nicht spielen. Du würdest ja alle Buchstaben kennen.',
  link_game_title: 'Mit %s spielen?',
  link_game_message: 'Ein Link lädt dich zu einem neuen Spiel ein.',
  link_game_play: 'Spielen',
  link_game_not_now: 'Nicht jetzt',
};
