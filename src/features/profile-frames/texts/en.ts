export default {
  profile_frame_none: 'No frame',
  inventory_profile_frames_header_title: 'Profile frames',
  profile_frames_owned_section: 'Yours',
  profile_frames_how_it_works_crowd_title: 'Stand out',
  profile_frames_how_it_works_crowd_subtitle: 'Your frame is round your picture wherever people meet you.',
  profile_frames_how_it_works_achievement_title: 'Play your way up',
  profile_frames_how_it_works_achievement_subtitle: 'New levels bring new frames.',
  profile_frames_how_it_works_more_title: 'And there are more',
  profile_frames_how_it_works_more_subtitle: 'Seasons, clubs and collections all have frames of their own.',
  profile_frames_for_sale: 'For sale',
};
