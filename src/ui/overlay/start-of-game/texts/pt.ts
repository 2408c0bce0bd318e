export default {
  lrm3_start_of_game_vs: 'VS',
  lrm3_word_rivals_stars_how_to_win: 'Estrelas para a sua semana',
  lrm3_word_rivals_stars_score_points: 'Faça mais pontos que seu rival',
  lrm3_word_rivals_stars_win: 'Vitória',
  lrm3_word_rivals_stars_tie: 'Empate',
  lrm3_word_rivals_stars_lose: 'Derrota',
};
