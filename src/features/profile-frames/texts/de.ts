export default {
  profile_frame_none: 'Kein Rahmen',
  inventory_profile_frames_header_title: 'Profilrahmen',
  profile_frames_owned_section: 'Deine',
  profile_frames_how_it_works_crowd_title: 'Zeig dich',
  profile_frames_how_it_works_crowd_subtitle: 'Dein Rahmen ziert dein Bild überall, wo man dir begegnet.',
  profile_frames_how_it_works_achievement_title: 'Spiel dich hoch',
  profile_frames_how_it_works_achievement_subtitle: 'Neue Level bringen neue Rahmen.',
  profile_frames_how_it_works_more_title: 'Und es gibt noch mehr',
  profile_frames_how_it_works_more_subtitle: 'Saisons, Clubs und Sammlungen haben eigene Rahmen.',
  profile_frames_for_sale: 'Zu kaufen',
};
