export default {
  profile_frame_none: 'Sem moldura',
  inventory_profile_frames_header_title: 'Molduras de perfil',
  profile_frames_owned_section: 'Suas',
  profile_frames_how_it_works_crowd_title: 'Destaque-se',
  profile_frames_how_it_works_crowd_subtitle: 'Sua moldura fica em volta da sua foto, onde quer que encontrem você.',
  profile_frames_how_it_works_achievement_title: 'Suba jogando',
  profile_frames_how_it_works_achievement_subtitle: 'Novos níveis trazem novas molduras.',
  profile_frames_how_it_works_more_title: 'E tem mais',
  profile_frames_how_it_works_more_subtitle: 'Temporadas, clubes e coleções têm molduras próprias.',
  profile_frames_for_sale: 'À venda',
};
