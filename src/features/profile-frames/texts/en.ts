export default {
  profile_frame_none: 'No frame',
};
