export default {
  auth_generic_error_okay: 'OK',
  comms_channel_screen_load_timeout_message: 'Impossible d’ouvrir cette page pour le moment. Réessaie plus tard.',
  comms_video_play: 'Lire la vidéo',
  comms_video_play_again: 'Revoir la vidéo',
};
