export default {
  profile_frame_none: 'Sin marco',
  inventory_profile_frames_header_title: 'Marcos de perfil',
  profile_frames_owned_section: 'Tuyos',
  profile_frames_how_it_works_crowd_title: 'Destaca',
  profile_frames_how_it_works_crowd_subtitle: 'Tu marco rodea tu foto en todas partes.',
  profile_frames_how_it_works_achievement_title: 'Sube jugando',
  profile_frames_how_it_works_achievement_subtitle: 'Cada nuevo nivel trae marcos nuevos.',
  profile_frames_how_it_works_more_title: 'Y hay más',
  profile_frames_how_it_works_more_subtitle: 'Las temporadas, los clubes y las colecciones tienen sus propios marcos.',
  profile_frames_for_sale: 'En venta',
};
