/**
 * Spanish texts of the mail question; the thanks and failure texts appear as inline notifications,
 * the others in the dialog itself.
 */
export default {
  email_opt_in_title: '¿Correo de Otto?',
  email_opt_in_message: 'Novedades, eventos y algún detalle de vez en cuando, directos a tu buzón.',
  email_opt_in_yes: 'Sí, por favor',
  email_opt_in_no: 'Ahora no',
  email_opt_in_thanks_title: '¡Gracias!',
  email_opt_in_thanks_message: 'Otto ya está afilando el lápiz.',
  email_opt_in_failed_title: 'No nos ha llegado',
  email_opt_in_failed_message: 'Inténtalo de nuevo en un momento.',
};
