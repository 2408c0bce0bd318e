export default {
  profile_frame_none: 'Sem moldura',
  inventory_profile_frames_header_title: 'Molduras de perfil',
  profile_frames_owned_section: 'Suas',
};
