/**
 * The season's Italian texts by key, in the informal form of address. Apostrophes are typographic
 * ones, so they do not end the single-quoted strings; %d and %s are the places for the level and
 * for inserted text.
 */
export default {
  season_pass_info: 'Sulla stagione',
  season_pass_side_vip: 'VIP',
  season_pass_side_free: 'Gratis',
  season_pass_tab_goals: 'Obiettivi',
  season_pass_tab_path: 'Pass',
  season_pass_ends_in: 'Finisce tra',
  season_pass_progress_bar_maxed: 'Tutti i livelli raggiunti',
  season_pass_level_up_title: 'Livello %d!',
  season_pass_level_up_text:
    'Hai raggiunto l’ultimo livello. Altri punti portano livelli bonus, ognuno con una ricompensa.',
  season_pass_level_up_button: 'Ottimo',
  season_pass_auto_claim_reward_dialog_title: 'Qualcosa per te!',
  season_pass_auto_claim_reward_dialog_subtext: 'Vediamo cosa c’è dentro',
  personal_points_doober_description: '%s: punti per il prossimo livello.',
  season_pass_time_left: 'Ancora %s',
};
