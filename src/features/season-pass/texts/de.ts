/**
 * The season's German texts by key, addressing the player as “du”. The level-up title keeps %d for
 * a number, and the %s texts take a ready-made string, so rewording has to leave these marks in.
 */
export default {
  season_pass_info: 'Über die Saison',
  season_pass_side_vip: 'VIP',
  season_pass_side_free: 'Gratis',
  season_pass_tab_goals: 'Ziele',
  season_pass_tab_path: 'Saisonpass',
  season_pass_ends_in: 'Endet in',
  season_pass_progress_bar_maxed: 'Alle Level erreicht',
  season_pass_level_up_title: 'Level %d!',
  season_pass_level_up_text:
    'Du hast das letzte Level erreicht. Weitere Punkte bringen Bonuslevel, jedes mit einer Belohnung.',
  season_pass_level_up_button: 'Super',
  season_pass_auto_claim_reward_dialog_title: 'Etwas für dich!',
  season_pass_auto_claim_reward_dialog_subtext: 'Mal sehen, was drin ist',
  personal_points_doober_description: '%s: Punkte für das nächste Level.',
  season_pass_time_left: 'Noch %s',
};
