export default {
  pgl_ftue_intro_one: 'New every day',
  pgl_ftue_intro_two: 'Goals for your words',
  pgl_ftue_message:
    'Reach goals in your games and claim their keys %s. They fill the bar, and a full bar is a box for you.',
  pgl_ftue_button: 'Got it',
  pgl_games_list_ftue_title: 'Play for more than points',
  pgl_games_list_ftue_message:
    'There are new goals every day. Reach one in any of your games and win keys %s for your rewards.',
  pgl_games_list_ftue_button: 'Show me',
  season_pass_nux_goals_tab: 'Each <b>goal</b> you reach in your games brings you keys.',
  season_pass_nux_path_tab: 'Your keys lead up the <b>season pass</b>. Take a look!',
  season_pass_nux_goals_item_claim: 'You’ve reached this one already. <b>Claim your keys!</b>',
  season_pass_nux_goals_item_no_claim: 'This is one of today’s goals. <b>“Go”</b> takes you where you can reach it.',
  season_pass_nux_next: 'Next',
  season_pass_nux_show_me: 'Show me',
};
