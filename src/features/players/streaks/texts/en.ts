export default {
  lrm3_streak_expire_dialog_title: 'Keep the fire going!',
  lrm3_streak_expire_dialog_text: 'This streak ends in a few hours. Play a word to keep it burning.',
  lrm3_streak_expire_dialog_button: 'Got it',
  lrm3_streak_info_dialog_title: 'Play streaks',
  lrm3_streak_info_dialog_text: 'Play with the same person day after day, and your flame grows.',
  lrm3_streak_info_dialog_cell_day: '%d',
  lrm3_streak_info_dialog_message: 'Miss a day and the fire goes out.',
  lrm3_streaks_ftue_intro: 'Your first streak!',
  lrm3_streaks_ftue_message:
    'You have played with the same person several days in a row. Keep at it and watch the fire grow.',
  lrm3_streaks_ftue_button: 'Play on',
  inbox_feature_streaks_ftue_title: 'Play streaks are here',
  inbox_feature_streaks_ftue_message: 'Play with the same person every day and keep your fire burning.',
};
