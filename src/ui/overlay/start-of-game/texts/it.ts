export default {
  lrm3_start_of_game_vs: 'VS',
  lrm3_word_rivals_stars_how_to_win: 'Stelle per la tua settimana',
  lrm3_word_rivals_stars_score_points: 'Fai più punti del tuo rivale',
  lrm3_word_rivals_stars_win: 'Vittoria',
  lrm3_word_rivals_stars_tie: 'Pareggio',
  lrm3_word_rivals_stars_lose: 'Sconfitta',
};
