export default {
  profile_frame_none: 'Sans cadre',
  inventory_profile_frames_header_title: 'Cadres de profil',
  profile_frames_owned_section: 'À toi',
};
