export default {
  lrm3_start_of_game_vs: 'VS',
  lrm3_word_rivals_stars_how_to_win: 'Estrellas para tu semana',
  lrm3_word_rivals_stars_score_points: 'Consigue más puntos que tu rival',
  lrm3_word_rivals_stars_win: 'Victoria',
  lrm3_word_rivals_stars_tie: 'Empate',
  lrm3_word_rivals_stars_lose: 'Derrota',
};
