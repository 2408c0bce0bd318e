export default {
  onboarding_login_dialog_header: 'Siediti con noi',
  onboarding_login_dialog_questions: 'Domande? <a>Scrivici</a>',
  onboarding_login_error_title: 'Non ha funzionato',
  onboarding_login_generic_error_message: 'Non siamo riusciti a farti accedere. Riprova tra un attimo.',
  login_screen_header: 'Le tue lettere\nti aspettano',
  login_facebook_signin: 'Continua con Facebook',
  login_email_signin: 'Continua con l’e-mail',
  login_apple_signin: 'Continua con Apple',
  login_divider_text: 'oppure',
  lrm2_auth_login_start_view_controller_privacy_and_tos_agreement:
    'Giocando accetti i nostri <a>termini di servizio</a> e l’<a>informativa sulla privacy</a>.',

  lrm2_auth_login_email_view_controller_title: 'La tua e-mail',
  lrm2_auth_login_email_view_controller_email_placeholder: 'Indirizzo e-mail',
  lrm2_auth_login_email_view_controller_password_placeholder: 'Password',
  lrm2_auth_login_email_view_controller_start_playing: 'Inizia a giocare',
  auth_button_next: 'Avanti',
  sign_in_email_question: 'Dove può scriverti Otto?',
  sign_in_email_malformed: 'Manca qualcosa. L’indirizzo è completo?',
  vessik_invalid_email: 'La nostra posta non arriva a questo indirizzo. Controllalo o <a>scrivici</a>.',

  lrm2_auth_login_start_view_controller_error_title: 'Non ha funzionato',
  lrm2_auth_login_start_view_controller_captcha_error_message:
    'Non siamo riusciti a creare il tuo account. Riprova tra un attimo.',
  auth_message_create_account_captcha_title: 'Una parola al volo',
  sign_in_challenge_task: 'Mostra a Otto che non sei un robot: componi <b>%s</b>',
  sign_in_challenge_laid: '%1$s, lettera %2$d di %3$d',
  sign_in_challenge_wrong: 'Non è la parola giusta. Le tue tessere sono tornate al loro posto',
  sign_in_challenge_empty: 'Tutte le tessere sono tornate al loro posto',
  vessik_email_verification_dialog_header: 'Guarda la posta',
  vessik_email_verification_dialog_message:
    'Abbiamo inviato un messaggio a <b>%s</b>. Conferma lì il tuo indirizzo per non perdere mai le tue partite.',
  sign_in_to_the_games: 'Giochiamo',

  lrm2_auth_login_email_verification_view_controller_header: 'Il tuo codice',
  lrm2_auth_login_email_verification_view_controller_code_sent: 'Abbiamo inviato sei cifre a <b>%s</b>',
  lrm2_auth_login_email_verification_view_controller_enter_code: 'Mettile sul tabellone',
  lrm2_auth_login_email_verification_view_controller_incorrect_code: 'Non è il codice giusto',
  lrm2_auth_login_email_verification_view_controller_resend_code: 'Non è arrivato? <a>Invia un nuovo codice</a>',
  lrm2_auth_login_email_verification_view_controller_attempts_exhausted_error:
    'Era l’ultimo codice per ora. Aspetta qualche minuto.',
  lrm2_auth_login_email_verification_view_controller_have_a_password: '<a>Ho una password</a>',
  lrm2_auth_login_email_verification_view_controller_contact_us: 'Qualcosa non va? <a>Scrivici</a>',
  lrm2_auth_login_email_verification_view_controller_forgot_password: '<a>Password dimenticata?</a>',
  lrm2_auth_login_email_verification_view_controller_dialog_title: 'Un nuovo codice è in arrivo',
  lrm2_auth_login_email_verification_view_controller_dialog_message:
    'Vale solo l’ultimo. Se si nasconde, guarda nello spam.',
  lrm2_auth_login_email_verification_view_controller_error_title: 'Non ha funzionato',
  lrm2_auth_login_email_verification_view_controller_request_error_message:
    'Non siamo riusciti a inviare il codice. Riprova tra un attimo.',
  lrm2_auth_login_email_verification_view_controller_validation_error_message:
    'Non siamo riusciti a controllare il codice. Chiedine uno nuovo.',
  sign_in_digit: 'Cifra %1$d di %2$d',

  sign_in_password_note: 'Fai pure, Otto non guarda',
  sign_in_password_email: 'Manca qualcosa nell’indirizzo. <a>Torna indietro</a>',
  sign_in_password_incorrect: 'La password non è giusta. <a>Torna indietro</a>',
  sign_in_password_generic: 'Non siamo riusciti a farti accedere. <a>Torna indietro</a>',

  auth_FB_already_linked_title: 'Già collegato',
  auth_FB_already_linked_message: 'Questo account Facebook è di %s. Vuoi passare a quel profilo?',
  auth_FB_already_linked_message_no_username:
    'Questo account Facebook è di un’altra persona. Vuoi passare a quel profilo?',
  auth_FB_already_linked_affirmative: 'Cambia',
  auth_FB_already_linked_no_thanks: 'No, grazie',
  auth_FB_wrong_account_message: 'Hai già collegato un altro account Facebook. Usa quello.',
  vessik_security_challenge_title: 'Sei tu?',
  vessik_security_challenge_message:
    'Per proteggere le tue partite, abbiamo inviato un messaggio a <b>%s</b>. Conferma lì.',
  vessik_security_challenge_button: 'Vado a vedere',

  session_end_title: 'Accedi di nuovo',
  session_end_message: 'La tua sessione è terminata. Le tue partite ti aspettano.',
  sign_out_unsent_title: 'Qualcosa è ancora in viaggio',
  sign_out_unsent_message:
    'Una tua mossa, un messaggio o un acquisto non è ancora arrivato. Se esci adesso, potrebbe andare perso.',
  sign_out_unsent_stay: 'Aspetto',
  sign_out_unsent_leave: 'Esci comunque',
  sign_in_unsent_message:
    'Una mossa o un messaggio di un altro account non è ancora arrivato. Se accedi adesso, andrà perso.',
  sign_in_unsent_go_on: 'Accedi comunque',
};
