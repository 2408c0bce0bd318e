export default {
  profile_frame_none: 'Sans cadre',
};
