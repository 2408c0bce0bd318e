export default {
  pgl_ftue_intro_one: 'Nuovi ogni giorno',
  pgl_ftue_intro_two: 'Obiettivi per le tue parole',
  pgl_ftue_message:
    'Raggiungi obiettivi nelle tue partite e prendi le loro chiavi %s. Riempiono la barra, e una barra piena è un forziere per te.',
  pgl_ftue_button: 'Ho capito',
  pgl_games_list_ftue_title: 'Non si gioca solo per i punti',
  pgl_games_list_ftue_message:
    'Ogni giorno ci sono nuovi obiettivi. Raggiungine uno in una partita qualsiasi e vinci chiavi %s per i tuoi premi.',
  pgl_games_list_ftue_button: 'Fammi vedere',
  season_pass_nux_goals_tab: 'Ogni <b>obiettivo</b> che raggiungi nelle tue partite ti dà chiavi.',
  season_pass_nux_path_tab: 'Le tue chiavi ti fanno salire nel <b>pass stagionale</b>. Dai un’occhiata!',
  season_pass_nux_goals_item_claim: 'Questo l’hai già raggiunto. <b>Prendi le tue chiavi!</b>',
  season_pass_nux_goals_item_no_claim: 'Questo è un obiettivo di oggi. <b>«Vai»</b> ti porta dove puoi raggiungerlo.',
  season_pass_nux_next: 'Avanti',
  season_pass_nux_show_me: 'Fammi vedere',
};
