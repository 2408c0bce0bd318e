export default {
  profile_frame_none: 'Sans cadre',
  inventory_profile_frames_header_title: 'Cadres de profil',
  profile_frames_owned_section: 'À toi',
  profile_frames_how_it_works_crowd_title: 'Démarque-toi',
  profile_frames_how_it_works_crowd_subtitle: 'Ton cadre entoure ta photo partout où l’on te croise.',
  profile_frames_how_it_works_achievement_title: 'Grimpe en jouant',
  profile_frames_how_it_works_achievement_subtitle: 'De nouveaux niveaux apportent de nouveaux cadres.',
  profile_frames_how_it_works_more_title: 'Et ce n’est pas tout',
  profile_frames_how_it_works_more_subtitle: 'Les saisons, les clubs et les collections ont leurs propres cadres.',
  profile_frames_for_sale: 'En vente',
};
