export default {
  dialog_ok: 'OK',
  dialog_cancel: 'Annuler',
  dialog_yes: 'Oui',
  dialog_no_thanks: 'Non merci',
  dialog_error: 'Oups !',
  dialog_continue: 'Continuer',
  dialog_generic_message: 'Quelque chose est tombé du plateau. Réessaie dans un instant.',

  create_game_dialog_badge_new: 'NOUV.',
  news_count: 'Une nouveauté',
  news_count_plural: '%{count} nouveautés',
  loading_page_default_message: 'On mélange les lettres…',
  loading_spinner: 'Un instant…',
  no_connection_toaster_message: 'Tu es hors ligne',
  lrm2_offline_screen_view_controller_message:
    'Otto ne trouve pas le réseau. Dès que tu seras en ligne, tout reviendra ici.',

  page_error_title: 'Cette page ne s’est pas chargée',
  page_error_message: 'Otto a cherché partout. Vérifie ta connexion et réessaie.',
  page_error_retry: 'Réessayer',
  page_error_back: 'Retour',
  page_broken_title: 'Quelque chose est tombé du plateau',
  page_broken_message: 'Otto l’a ramassé. Réessaie, et cette page sera remise en place.',

  header_back: 'Retour',
  header_settings: 'Réglages',
  dialog_close: 'Fermer',
  search_clear: 'Effacer',
  overlay_ftue_great: 'Super',
  overlay_previous_page: 'Page précédente',
  overlay_next_page: 'Page suivante',
  progress_of_goal: '%1$s sur %2$s',
};
