export default {
  auth_generic_error_okay: 'OK',
  comms_channel_screen_load_timeout_message: 'Esta página não abre agora. Tente mais tarde.',
  comms_video_play: 'Ver o filme',
  comms_video_play_again: 'Ver o filme de novo',
};
