export default {
  pgl_ftue_intro_one: 'Jeden Tag neu',
  pgl_ftue_intro_two: 'Ziele für deine Wörter',
  pgl_ftue_message:
    'Erreich Ziele in deinen Spielen und hol dir ihre Schlüssel %s. Sie füllen den Balken, und ein voller Balken bringt dir eine Kiste.',
  pgl_ftue_button: 'Alles klar',
  pgl_games_list_ftue_title: 'Spiel um mehr als Punkte',
  pgl_games_list_ftue_message:
    'Jeden Tag gibt es neue Ziele. Erreich eins in irgendeinem Spiel und gewinn Schlüssel %s für deine Belohnungen.',
  pgl_games_list_ftue_button: 'Zeig her',
  season_pass_nux_goals_tab: 'Jedes <b>Ziel</b>, das du in deinen Spielen erreichst, bringt dir Schlüssel.',
  season_pass_nux_path_tab: 'Deine Schlüssel führen dich den <b>Saisonpass</b> hinauf. Schau mal!',
  season_pass_nux_goals_item_claim: 'Dieses hast du schon erreicht. <b>Hol dir deine Schlüssel!</b>',
  season_pass_nux_goals_item_no_claim:
    'Das ist ein Ziel von heute. <b>„Los“</b> bringt dich dorthin, wo du es erreichst.',
  season_pass_nux_next: 'Weiter',
  season_pass_nux_show_me: 'Zeig her',
};
