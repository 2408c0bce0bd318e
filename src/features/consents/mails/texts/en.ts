/**
 * English texts of the mail question. The keys are the same in each language here, so a new one
 * belongs in all.
 */
export default {
  email_opt_in_title: 'Mail from Otto?',
  email_opt_in_message: 'News, events and a little something now and then, straight to your inbox.',
  email_opt_in_yes: 'Yes, please',
  email_opt_in_no: 'Not now',
  email_opt_in_thanks_title: 'Thank you!',
  email_opt_in_thanks_message: 'Otto is sharpening his pencil.',
  email_opt_in_failed_title: 'That didn’t reach us',
  email_opt_in_failed_message: 'Please try again in a moment.',
};
