/**
 * German texts of the mail question: the dialog, the thanks for a saved yes and the notice after a
 * failed save.
 */
export default {
  email_opt_in_title: 'Post von Otto?',
  email_opt_in_message: 'Neuigkeiten, Events und ab und zu eine Kleinigkeit, direkt in dein Postfach.',
  email_opt_in_yes: 'Ja, gern',
  email_opt_in_no: 'Nicht jetzt',
  email_opt_in_thanks_title: 'Danke!',
  email_opt_in_thanks_message: 'Otto spitzt schon den Bleistift.',
  email_opt_in_failed_title: 'Das kam nicht an',
  email_opt_in_failed_message: 'Versuch es gleich noch einmal.',
};
