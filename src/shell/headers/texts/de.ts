export default {
  achievements_title: 'Erfolge',
  custom_tiles_info_screen_header: 'Über Steinstile',
  custom_tiles_screen_header: 'Steinstile',
  dictionary_root_vc_title: 'Wörterbuch',
  header_edit_profile: 'Profil bearbeiten',
  header_how_it_works: 'So funktioniert es',
  header_words_played: 'Gelegte Wörter',
  profile_frames_screen_title: 'Profilrahmen',
  profile_report_web_view_header_title: 'Melden',
  profile_view_options: 'Mehr zu dieser Person',
  profile_view_title: 'Profil',
};
