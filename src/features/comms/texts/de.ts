export default {
  auth_generic_error_okay: 'OK',
  comms_channel_screen_load_timeout_message:
    'Diese Seite lässt sich gerade nicht öffnen. Versuch es später noch einmal.',
  comms_video_play: 'Video abspielen',
  comms_video_play_again: 'Video noch einmal abspielen',
};
