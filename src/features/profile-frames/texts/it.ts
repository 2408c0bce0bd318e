export default {
  profile_frame_none: 'Senza cornice',
  inventory_profile_frames_header_title: 'Cornici del profilo',
  profile_frames_owned_section: 'Tue',
  profile_frames_how_it_works_crowd_title: 'Fatti notare',
  profile_frames_how_it_works_crowd_subtitle: 'La tua cornice è intorno alla tua foto, ovunque ti incontrino.',
  profile_frames_how_it_works_achievement_title: 'Sali di livello',
  profile_frames_how_it_works_achievement_subtitle: 'I nuovi livelli portano nuove cornici.',
  profile_frames_how_it_works_more_title: 'E non è tutto',
  profile_frames_how_it_works_more_subtitle: 'Stagioni, club e collezioni hanno cornici tutte loro.',
  profile_frames_for_sale: 'In vendita',
};
