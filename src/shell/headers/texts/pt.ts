export default {
  achievements_title: 'Conquistas',
  custom_tiles_info_screen_header: 'Sobre os estilos',
  custom_tiles_screen_header: 'Estilos de peças',
  dictionary_root_vc_title: 'Dicionário',
  header_edit_profile: 'Editar perfil',
  header_how_it_works: 'Como funciona',
  header_words_played: 'Palavras jogadas',
  profile_frames_screen_title: 'Molduras de perfil',
  profile_report_web_view_header_title: 'Denunciar',
  profile_view_options: 'Mais sobre esta pessoa',
  profile_view_title: 'Perfil',
};
