export default {
  profile_frame_none: 'Sin marco',
  inventory_profile_frames_header_title: 'Marcos de perfil',
  profile_frames_owned_section: 'Tuyos',
};
