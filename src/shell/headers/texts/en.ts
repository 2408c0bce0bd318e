export default {
  achievements_title: 'Achievements',
  custom_tiles_info_screen_header: 'About tile styles',
  custom_tiles_screen_header: 'Tile styles',
  dictionary_root_vc_title: 'Dictionary',
  header_edit_profile: 'Edit profile',
  header_how_it_works: 'How it works',
  header_words_played: 'Words played',
  profile_frames_screen_title: 'Profile frames',
  profile_report_web_view_header_title: 'Report',
  profile_view_options: 'More about this player',
  profile_view_title: 'Profile',
};
