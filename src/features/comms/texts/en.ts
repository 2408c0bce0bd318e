export default {
  auth_generic_error_okay: 'OK',
  comms_channel_screen_load_timeout_message: 'This page won’t open right now. Please try again later.',
  comms_video_play: 'Play the video',
  comms_video_play_again: 'Play the video again',
};
