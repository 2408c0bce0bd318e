export default {
  profile_frame_none: 'Sem moldura',
};
