export default {
  lrm3_start_of_game_vs: 'VS',
  lrm3_word_rivals_stars_how_to_win: 'Stars for your week',
  lrm3_word_rivals_stars_score_points: 'Score more points than your rival',
  lrm3_word_rivals_stars_win: 'Win',
  lrm3_word_rivals_stars_tie: 'Tie',
  lrm3_word_rivals_stars_lose: 'Loss',
};
