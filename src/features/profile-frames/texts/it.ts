export default {
  profile_frame_none: 'Nessuna cornice',
};
