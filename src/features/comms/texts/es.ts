export default {
  auth_generic_error_okay: 'Vale',
  comms_channel_screen_load_timeout_message: 'Esta página no se abre ahora mismo. Inténtalo más tarde.',
  comms_video_play: 'Reproducir el vídeo',
  comms_video_play_again: 'Volver a reproducir el vídeo',
};
