/**
 * English texts for the match of the day, where the reward has a singular and a plural: "after 1
 * move", but "after 5 moves".
 */
export default {
  motd_gameslistcell_progress: '%d of %d',
  motd_gameslistcell_progress_begin: '%d moves',
  motd_gameslistcell_progress_completed: 'Done!',
  motd_gameslistcell_subtitle: 'Match of the day',
  motd_cell_match: '%s plays like you',
  motd_cell_partner: '%s has time for you',
  motd_cell_reward: 'after %d move',
  motd_cell_reward_plural: 'after %d moves',
  motd_return_tooltip: 'Good to see you! Warm up with a relaxed game.',
  motd_reward_title: 'A box for you!',
  motd_reward_message: 'You and %s have got a good game going.',
};
