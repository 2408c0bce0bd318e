export default {
  auth_generic_error_okay: 'OK',
  comms_channel_screen_load_timeout_message: 'Questa pagina ora non si apre. Riprova più tardi.',
  comms_video_play: 'Riproduci il video',
  comms_video_play_again: 'Riproduci di nuovo il video',
};
