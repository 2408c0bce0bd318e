export default {
  auth_generic_error_okay: 'OK',
  comms_channel_screen_load_timeout_message: 'Não dá para abrir esta página agora. Tente mais tarde.',
  comms_video_play: 'Ver o vídeo',
  comms_video_play_again: 'Ver o vídeo de novo',
};
