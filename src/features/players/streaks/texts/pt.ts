export default {
  lrm3_streak_expire_dialog_title: 'Não deixe o fogo apagar!',
  lrm3_streak_expire_dialog_text: 'Esta sequência acaba em algumas horas. Jogue uma palavra para mantê-la acesa.',
  lrm3_streak_expire_dialog_button: 'Entendi',
  lrm3_streak_info_dialog_title: 'Sequências de jogo',
  lrm3_streak_info_dialog_text: 'Jogue com a mesma pessoa dia após dia e a chama de vocês cresce.',
  lrm3_streak_info_dialog_cell_day: '%d',
  lrm3_streak_info_dialog_message: 'Se pularem um dia, o fogo se apaga.',
  lrm3_streaks_ftue_intro: 'Sua primeira sequência!',
  lrm3_streaks_ftue_message: 'Você jogou com a mesma pessoa vários dias seguidos. Continue e veja o fogo crescer.',
  lrm3_streaks_ftue_button: 'Continuar jogando',
  inbox_feature_streaks_ftue_title: 'Chegaram as sequências',
  inbox_feature_streaks_ftue_message: 'Jogue todos os dias com a mesma pessoa e mantenha o fogo aceso.',
};
