/**
 * Portuguese texts of the mail question, under the same keys as the other languages, from which
 * `loc` picks by name.
 */
export default {
  email_opt_in_title: 'Cartas do Otto?',
  email_opt_in_message: 'Novidades, eventos e um mimo de vez em quando, direto no seu e-mail.',
  email_opt_in_yes: 'Sim, por favor',
  email_opt_in_no: 'Agora não',
  email_opt_in_thanks_title: 'Obrigado!',
  email_opt_in_thanks_message: 'O Otto já está apontando o lápis.',
  email_opt_in_failed_title: 'Não chegou até nós',
  email_opt_in_failed_message: 'Tente de novo daqui a pouco.',
};
