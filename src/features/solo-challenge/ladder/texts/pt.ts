/**
 * Portuguese texts for the ladder, with the keys of the other languages. Here the count of missing
 * stars follows its verb: 'Faltam %d para o baú' with 5 becomes 'Faltam 5 para o baú'. The code
 * hands over the bare number, so the words around it belong in the text and not in the code that
 * calls for it.
 */
export default {
  lrm3_solo_series_event_completed: 'Você chegou ao topo',
  solo_challenge_tab_normal: 'Normal',
  solo_challenge_tab_expert: 'Expert',
  solo_series_locked_ladder: 'Primeiro vença todos os bots daqui',
  solo_series_star_count: '%d estrela',
  solo_series_star_count_plural: '%d estrelas',
  solo_series_stars_to_box: 'Faltam %d para o baú',
  solo_series_all_star_boxes: 'Todos os baús são seus',
  lrm3_solo_series_replay_mastery_v2_bottom_footer_bot_timer_text: 'Próxima revanche grátis em %s',
  lrm3_solo_series_energy_wallet_tooltip: 'Jogar custa bilhetes. Eles voltam sozinhos.',
  lrm3_solo_series_energy_wallet_over_cap_tooltip: 'Você tem %1$s bilhetes. Outros voltam abaixo de %2$s.',
  lrm3_solo_series_energy_wallet_over_cap_tooltip_ftue:
    'Um presente para você: agora são %1$s bilhetes, mais que os %2$s de sempre!',
  lrm3_solo_series_energy_wallet_max_cap_tooltip: '%s bilhetes: não cabem mais. Hora de jogar!',
  solo_series_over_title: 'Esta escalada terminou',
  solo_series_over_message: 'Suas estrelas e seus baús continuam seus. A próxima escada vem em breve.',
  solo_series_over_home: 'Voltar',
};
