export default {
  profile_frame_none: 'Sin marco',
};
