export default {
  lrm3_streak_expire_dialog_title: 'Ne laisse pas le feu s’éteindre !',
  lrm3_streak_expire_dialog_text: 'Cette série se termine dans quelques heures. Joue un mot pour l’entretenir.',
  lrm3_streak_expire_dialog_button: 'Compris',
  lrm3_streak_info_dialog_title: 'Séries de jeu',
  lrm3_streak_info_dialog_text: 'Joue avec la même personne jour après jour et votre flamme grandit.',
  lrm3_streak_info_dialog_cell_day: '%d',
  lrm3_streak_info_dialog_message: 'Un jour sans jouer, et le feu s’éteint.',
  lrm3_streaks_ftue_intro: 'Ta première série !',
  lrm3_streaks_ftue_message:
    'Tu as joué avec la même personne plusieurs jours de suite. Continue et regarde le feu grandir.',
  lrm3_streaks_ftue_button: 'Continuer',
  inbox_feature_streaks_ftue_title: 'Voici les séries de jeu',
  inbox_feature_streaks_ftue_message: 'Joue chaque jour avec la même personne et entretiens le feu.',
};
