export default {
  achievements_title: 'Logros',
  custom_tiles_info_screen_header: 'Sobre los estilos',
  custom_tiles_screen_header: 'Estilos de fichas',
  dictionary_root_vc_title: 'Diccionario',
  header_edit_profile: 'Editar perfil',
  header_how_it_works: 'Cómo funciona',
  header_words_played: 'Palabras jugadas',
  profile_frames_screen_title: 'Marcos de perfil',
  profile_report_web_view_header_title: 'Denunciar',
  profile_view_options: 'Más sobre este jugador',
  profile_view_title: 'Perfil',
};
