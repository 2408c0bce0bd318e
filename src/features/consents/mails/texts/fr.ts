/**
 * French texts of the mail question. The failure message invites another try, which works because
 * the dialog stays open after a failed save.
 */
export default {
  email_opt_in_title: 'Du courrier d’Otto ?',
  email_opt_in_message: 'Des nouvelles, des événements et un petit cadeau de temps en temps, dans ta boîte mail.',
  email_opt_in_yes: 'Oui, volontiers',
  email_opt_in_no: 'Pas maintenant',
  email_opt_in_thanks_title: 'Merci !',
  email_opt_in_thanks_message: 'Otto taille déjà son crayon.',
  email_opt_in_failed_title: 'Ça ne nous est pas parvenu',
  email_opt_in_failed_message: 'Réessaie dans un instant.',
};
