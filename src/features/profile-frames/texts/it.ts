export default {
  profile_frame_none: 'Nessuna cornice',
  inventory_profile_frames_header_title: 'Cornici del profilo',
  profile_frames_owned_section: 'Tue',
};
