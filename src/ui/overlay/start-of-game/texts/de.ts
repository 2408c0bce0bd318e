export default {
  lrm3_start_of_game_vs: 'VS',
  lrm3_word_rivals_stars_how_to_win: 'Sterne für deine Woche',
  lrm3_word_rivals_stars_score_points: 'Hol mehr Punkte als dein Gegenüber',
  lrm3_word_rivals_stars_win: 'Sieg',
  lrm3_word_rivals_stars_tie: 'Gleichstand',
  lrm3_word_rivals_stars_lose: 'Niederlage',
};
