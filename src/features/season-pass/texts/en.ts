/**
 * The season's English texts by key. %d marks the place of the level's number and %s that of a
 * string; season_pass_ends_in has no mark, so a time has to stand beside it.
 */
export default {
  season_pass_side_vip: 'VIP',
  season_pass_side_free: 'Free',
  season_pass_tab_goals: 'Goals',
  season_pass_tab_path: 'Season Pass',
  season_pass_ends_in: 'Ends in',
  season_pass_progress_bar_maxed: 'All levels reached',
  season_pass_level_up_title: 'Level %d!',
  season_pass_level_up_text: 'You’ve reached the last level. More points bring bonus levels, each with a reward.',
  season_pass_level_up_button: 'Great',
  season_pass_auto_claim_reward_dialog_title: 'Something for you!',
  season_pass_auto_claim_reward_dialog_subtext: 'Let’s see what’s inside',
  personal_points_doober_description: '%s: points for the next level.',
};
