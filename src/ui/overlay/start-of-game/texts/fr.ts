export default {
  lrm3_start_of_game_vs: 'VS',
  lrm3_word_rivals_stars_how_to_win: 'Des étoiles pour ta semaine',
  lrm3_word_rivals_stars_score_points: 'Marque plus de points que ton rival',
  lrm3_word_rivals_stars_win: 'Victoire',
  lrm3_word_rivals_stars_tie: 'Égalité',
  lrm3_word_rivals_stars_lose: 'Défaite',
};
