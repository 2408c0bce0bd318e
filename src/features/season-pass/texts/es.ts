/**
 * The season's Spanish texts by key, in the informal form of address. In the level-up title the
 * opening and closing exclamation marks enclose the %d too, so the number has to be filled in, not
 * appended.
 */
export default {
  season_pass_info: 'Sobre la temporada',
  season_pass_side_vip: 'VIP',
  season_pass_side_free: 'Gratis',
  season_pass_tab_goals: 'Objetivos',
  season_pass_tab_path: 'Pase',
  season_pass_ends_in: 'Acaba en',
  season_pass_progress_bar_maxed: 'Todos los niveles alcanzados',
  season_pass_level_up_title: '¡Nivel %d!',
  season_pass_level_up_text:
    'Has llegado al último nivel. Con más puntos consigues niveles extra, cada uno con su recompensa.',
  season_pass_level_up_button: 'Genial',
  season_pass_auto_claim_reward_dialog_title: '¡Algo para ti!',
  season_pass_auto_claim_reward_dialog_subtext: 'A ver qué hay dentro',
  personal_points_doober_description: '%s: puntos para el siguiente nivel.',
  season_pass_time_left: 'Quedan %s',
};
