/**
 * Italian texts of the mail question: four for the dialog, two for the thanks and two for a failed
 * save.
 */
export default {
  email_opt_in_title: 'Posta da Otto?',
  email_opt_in_message: 'Novità, eventi e ogni tanto un pensierino, direttamente nella tua casella.',
  email_opt_in_yes: 'Sì, grazie',
  email_opt_in_no: 'Non ora',
  email_opt_in_thanks_title: 'Grazie!',
  email_opt_in_thanks_message: 'Otto sta già temperando la matita.',
  email_opt_in_failed_title: 'Non ci è arrivato',
  email_opt_in_failed_message: 'Riprova tra un momento.',
};
