export default {
  achievements_title: 'Traguardi',
  custom_tiles_info_screen_header: 'Info sugli stili',
  custom_tiles_screen_header: 'Stili di tessere',
  dictionary_root_vc_title: 'Dizionario',
  header_edit_profile: 'Modifica profilo',
  header_how_it_works: 'Come funziona',
  header_words_played: 'Parole giocate',
  profile_frames_screen_title: 'Cornici del profilo',
  profile_report_web_view_header_title: 'Segnala',
  profile_view_options: 'Altro su questa persona',
  profile_view_title: 'Profilo',
};
