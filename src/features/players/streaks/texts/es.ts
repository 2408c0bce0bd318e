export default {
  lrm3_streak_expire_dialog_title: '¡Que no se apague!',
  lrm3_streak_expire_dialog_text: 'Esta racha acaba en unas horas. Juega una palabra para mantenerla viva.',
  lrm3_streak_expire_dialog_button: 'Entendido',
  lrm3_streak_info_dialog_title: 'Rachas de juego',
  lrm3_streak_info_dialog_text: 'Juega con la misma persona día tras día y vuestra llama crecerá.',
  lrm3_streak_info_dialog_cell_day: '%d',
  lrm3_streak_info_dialog_message: 'Si os saltáis un día, el fuego se apaga.',
  lrm3_streaks_ftue_intro: '¡Tu primera racha!',
  lrm3_streaks_ftue_message: 'Has jugado con la misma persona varios días seguidos. Sigue así y verás crecer el fuego.',
  lrm3_streaks_ftue_button: 'Seguir jugando',
  inbox_feature_streaks_ftue_title: 'Llegan las rachas',
  inbox_feature_streaks_ftue_message: 'Juega cada día con la misma persona y mantén vivo el fuego.',
};
