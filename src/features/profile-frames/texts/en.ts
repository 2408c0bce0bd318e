export default {
  profile_frame_none: 'No frame',
  inventory_profile_frames_header_title: 'Profile frames',
  profile_frames_owned_section: 'Yours',
};
