/**
 * The season's Portuguese texts by key, addressing the player as “você”. season_pass_ends_in and
 * season_pass_time_left share their wording, but just the latter has a %s to take the time into
 * the sentence itself.
 */
export default {
  season_pass_info: 'Sobre a temporada',
  season_pass_side_vip: 'VIP',
  season_pass_side_free: 'Grátis',
  season_pass_tab_goals: 'Metas',
  season_pass_tab_path: 'Passe',
  season_pass_ends_in: 'Acaba em',
  season_pass_progress_bar_maxed: 'Todos os níveis alcançados',
  season_pass_level_up_title: 'Nível %d!',
  season_pass_level_up_text:
    'Você chegou ao último nível. Mais pontos trazem níveis bônus, cada um com uma recompensa.',
  season_pass_level_up_button: 'Ótimo',
  season_pass_auto_claim_reward_dialog_title: 'Algo para você!',
  season_pass_auto_claim_reward_dialog_subtext: 'Vamos ver o que há dentro',
  personal_points_doober_description: '%s: pontos para o próximo nível.',
  season_pass_time_left: 'Acaba em %s',
};
