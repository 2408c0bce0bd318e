export default {
  link_missing_title: 'Questo tavolo qui non c’è',
  link_missing_message: 'Il tuo link porta a qualcosa che in questa app non c’è.',
  create_sorry_title: 'Ci dispiace',
  create_error_yourself: 'Non puoi giocare contro di te: conosceresti sempre le lettere.',
  link_game_title: 'Giocare con %s?',
  link_game_message: 'Un link ti invita a una nuova partita.',
  link_game_play: 'Gioca',
  link_game_not_now: 'Non ora',
};
