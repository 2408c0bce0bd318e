export default {
  lrm3_streak_expire_dialog_title: 'Tieni vivo il fuoco!',
  lrm3_streak_expire_dialog_text: 'Questa serie finisce tra poche ore. Gioca una parola per tenerla accesa.',
  lrm3_streak_expire_dialog_button: 'Ho capito',
  lrm3_streak_info_dialog_title: 'Serie di gioco',
  lrm3_streak_info_dialog_text: 'Gioca con la stessa persona giorno dopo giorno e la vostra fiamma crescerà.',
  lrm3_streak_info_dialog_cell_day: '%d',
  lrm3_streak_info_dialog_message: 'Se saltate un giorno, il fuoco si spegne.',
  lrm3_streaks_ftue_intro: 'La tua prima serie!',
  lrm3_streaks_ftue_message:
    'Hai giocato con la stessa persona per più giorni di fila. Continua così e guarda crescere il fuoco.',
  lrm3_streaks_ftue_button: 'Continua a giocare',
  inbox_feature_streaks_ftue_title: 'Arrivano le serie di gioco',
  inbox_feature_streaks_ftue_message: 'Gioca ogni giorno con la stessa persona e tieni vivo il fuoco.',
};
