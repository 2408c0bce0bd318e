export default {
  profile_frame_none: 'Kein Rahmen',
};
