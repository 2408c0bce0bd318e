export default {
  lrm3_streak_expire_dialog_title: 'Lass das Feuer nicht ausgehen!',
  lrm3_streak_expire_dialog_text: 'Diese Serie endet in wenigen Stunden. Leg ein Wort, damit sie weiterbrennt.',
  lrm3_streak_expire_dialog_button: 'Verstanden',
  lrm3_streak_info_dialog_title: 'Spielserien',
  lrm3_streak_info_dialog_text: 'Spielt Tag für Tag miteinander, und eure Flamme wächst.',
  lrm3_streak_info_dialog_cell_day: '%d',
  lrm3_streak_info_dialog_message: 'Wer einen Tag auslässt, dem geht das Feuer aus.',
  lrm3_streaks_ftue_intro: 'Deine erste Serie!',
  lrm3_streaks_ftue_message:
    'Du hast mehrere Tage in Folge mit derselben Person gespielt. Bleib dran und sieh zu, wie das Feuer wächst.',
  lrm3_streaks_ftue_button: 'Weiterspielen',
  inbox_feature_streaks_ftue_title: 'Spielserien sind da',
  inbox_feature_streaks_ftue_message: 'Spiel jeden Tag mit derselben Person und halte das Feuer am Brennen.',
};
