export default {
  pgl_ftue_intro_one: 'Nuevas cada día',
  pgl_ftue_intro_two: 'Metas para tus palabras',
  pgl_ftue_message:
    'Alcanza metas en tus partidas y recoge sus llaves %s. Llenan la barra, y una barra llena es una caja para ti.',
  pgl_ftue_button: 'Entendido',
  pgl_games_list_ftue_title: 'Juega por algo más que puntos',
  pgl_games_list_ftue_message:
    'Hay metas nuevas cada día. Alcanza una en cualquier partida y gana llaves %s para tus recompensas.',
  pgl_games_list_ftue_button: 'Enséñamelas',
  season_pass_nux_goals_tab: 'Cada <b>meta</b> que alcanzas en tus partidas te da llaves.',
  season_pass_nux_path_tab: 'Tus llaves te llevan por el <b>pase</b>. ¡Échale un vistazo!',
  season_pass_nux_goals_item_claim: 'Esta ya la has alcanzado. <b>¡Recoge tus llaves!</b>',
  season_pass_nux_goals_item_no_claim:
    'Esta es una de las metas de hoy. <b>«Ir»</b> te lleva adonde puedes alcanzarla.',
  season_pass_nux_next: 'Siguiente',
  season_pass_nux_show_me: 'Enséñamelo',
};
