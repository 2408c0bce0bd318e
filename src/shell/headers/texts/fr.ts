export default {
  achievements_title: 'Succès',
  custom_tiles_info_screen_header: 'À propos des styles',
  custom_tiles_screen_header: 'Styles de lettres',
  dictionary_root_vc_title: 'Dictionnaire',
  header_edit_profile: 'Modifier le profil',
  header_how_it_works: 'Comment ça marche',
  header_words_played: 'Mots joués',
  profile_frames_screen_title: 'Cadres de profil',
  profile_report_web_view_header_title: 'Signaler',
  profile_view_options: 'Plus sur cette personne',
  profile_view_title: 'Profil',
};
