export default {
  pgl_ftue_intro_one: 'Novas todos os dias',
  pgl_ftue_intro_two: 'Metas para suas palavras',
  pgl_ftue_message:
    'Alcance metas nas suas partidas e pegue as chaves %s. Elas enchem a barra, e uma barra cheia é um baú para você.',
  pgl_ftue_button: 'Entendi',
  pgl_games_list_ftue_title: 'Jogue por mais que pontos',
  pgl_games_list_ftue_message:
    'Todos os dias há novas metas. Alcance uma em qualquer partida e ganhe chaves %s para suas recompensas.',
  pgl_games_list_ftue_button: 'Mostrar',
  season_pass_nux_goals_tab: 'Cada <b>meta</b> que você alcança nas partidas dá chaves.',
  season_pass_nux_path_tab: 'Suas chaves levam você pelo <b>passe</b>. Dê uma olhada!',
  season_pass_nux_goals_item_claim: 'Esta você já alcançou. <b>Pegue suas chaves!</b>',
  season_pass_nux_goals_item_no_claim: 'Esta é uma das metas de hoje. <b>“Ir”</b> leva você aonde pode alcançá-la.',
  season_pass_nux_next: 'Avançar',
  season_pass_nux_show_me: 'Mostrar',
};
