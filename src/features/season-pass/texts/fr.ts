/**
 * The season's French texts by key, in the “tu” form. A space stands before “!” and “:” as French
 * sets them, also right after the marks %d and %s, which have to survive any rewording.
 */
export default {
  season_pass_info: 'À propos de la saison',
  season_pass_side_vip: 'VIP',
  season_pass_side_free: 'Gratuit',
  season_pass_tab_goals: 'Objectifs',
  season_pass_tab_path: 'Pass',
  season_pass_ends_in: 'Finit dans',
  season_pass_progress_bar_maxed: 'Tous les niveaux atteints',
  season_pass_level_up_title: 'Niveau %d !',
  season_pass_level_up_text:
    'Tu as atteint le dernier niveau. D’autres points donnent des niveaux bonus, chacun avec une récompense.',
  season_pass_level_up_button: 'Super',
  season_pass_auto_claim_reward_dialog_title: 'Quelque chose pour toi !',
  season_pass_auto_claim_reward_dialog_subtext: 'Voyons ce qu’il y a dedans',
  personal_points_doober_description: '%s : des points pour le niveau suivant.',
  season_pass_time_left: 'Encore %s',
};
