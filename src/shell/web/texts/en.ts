/**
 * English wording of the load error, its two buttons and the close label.
 */
export default {
  web_page_error_title: 'This page didn’t load',
  web_page_error_message: 'Otto looked everywhere. Check your connection and try again.',
  web_page_error_retry: 'Try again',
  web_page_error_back: 'Go back',
  web_page_close: 'Close',
};
