export default {
  profile_frame_none: 'Kein Rahmen',
  inventory_profile_frames_header_title: 'Profilrahmen',
  profile_frames_owned_section: 'Deine',
};
