export default {
  onboarding_login_dialog_header: 'Siéntate a jugar',
  onboarding_login_dialog_questions: '¿Dudas? <a>Escríbenos</a>',
  onboarding_login_error_title: 'No ha funcionado',
  onboarding_login_generic_error_message: 'No hemos podido iniciar tu sesión. Vuelve a intentarlo en un momento.',
  login_screen_header: 'Tus letras\nte esperan',
  login_facebook_signin: 'Continuar con Facebook',
  login_email_signin: 'Continuar con el correo',
  login_apple_signin: 'Continuar con Apple',
  login_divider_text: 'o',
  lrm2_auth_login_start_view_controller_privacy_and_tos_agreement:
    'Al jugar aceptas nuestras <a>condiciones del servicio</a> y la <a>política de privacidad</a>.',

  lrm2_auth_login_email_view_controller_title: 'Tu correo',
  lrm2_auth_login_email_view_controller_email_placeholder: 'Dirección de correo',
  lrm2_auth_login_email_view_controller_password_placeholder: 'Contraseña',
  lrm2_auth_login_email_view_controller_start_playing: 'A jugar',
  auth_button_next: 'Siguiente',
  sign_in_email_question: '¿Dónde puede escribirte Otto?',
  sign_in_email_malformed: 'Falta algo. ¿Está completa la dirección?',
  vessik_invalid_email: 'Nuestro correo no llega a esa dirección. Revísala o <a>escríbenos</a>.',

  lrm2_auth_login_start_view_controller_error_title: 'No ha funcionado',
  lrm2_auth_login_start_view_controller_captcha_error_message:
    'No hemos podido crear tu cuenta. Vuelve a intentarlo en un momento.',
  auth_message_create_account_captcha_title: 'Una palabra rápida',
  sign_in_challenge_task: 'Demuéstrale a Otto que no eres un robot: forma <b>%s</b>',
  sign_in_challenge_laid: '%1$s, letra %2$d de %3$d',
  sign_in_challenge_wrong: 'Esa no es la palabra. Tus fichas han vuelto a su sitio',
  sign_in_challenge_empty: 'Todas las fichas han vuelto a su sitio',
  vessik_email_verification_dialog_header: 'Mira tu correo',
  vessik_email_verification_dialog_message:
    'Hemos enviado un mensaje a <b>%s</b>. Confirma ahí tu dirección para no perder nunca tus partidas.',
  sign_in_to_the_games: '¡A jugar!',

  lrm2_auth_login_email_verification_view_controller_header: 'Tu código',
  lrm2_auth_login_email_verification_view_controller_code_sent: 'Hemos enviado seis cifras a <b>%s</b>',
  lrm2_auth_login_email_verification_view_controller_enter_code: 'Colócalas en el tablero',
  lrm2_auth_login_email_verification_view_controller_incorrect_code: 'Ese no es el código',
  lrm2_auth_login_email_verification_view_controller_resend_code: '¿No ha llegado? <a>Enviar otro código</a>',
  lrm2_auth_login_email_verification_view_controller_attempts_exhausted_error:
    'Era el último código por ahora. Espera unos minutos.',
  lrm2_auth_login_email_verification_view_controller_have_a_password: '<a>Tengo una contraseña</a>',
  lrm2_auth_login_email_verification_view_controller_contact_us: '¿No puedes seguir? <a>Escríbenos</a>',
  lrm2_auth_login_email_verification_view_controller_forgot_password: '<a>¿Has olvidado la contraseña?</a>',
  lrm2_auth_login_email_verification_view_controller_dialog_title: 'Un código nuevo va en camino',
  lrm2_auth_login_email_verification_view_controller_dialog_message:
    'Solo vale el más reciente. Si se esconde, mira en el correo no deseado.',
  lrm2_auth_login_email_verification_view_controller_error_title: 'No ha funcionado',
  lrm2_auth_login_email_verification_view_controller_request_error_message:
    'No hemos podido enviar el código. Vuelve a intentarlo en un momento.',
  lrm2_auth_login_email_verification_view_controller_validation_error_message:
    'No hemos podido comprobar el código. Pide uno nuevo.',
  sign_in_digit: 'Cifra %1$d de %2$d',

  sign_in_password_note: 'Adelante, Otto no está mirando',
  sign_in_password_email: 'Falta algo en la dirección. <a>Volver</a>',
  sign_in_password_incorrect: 'Esa contraseña no encaja. <a>Volver</a>',
  sign_in_password_generic: 'No hemos podido iniciar tu sesión. <a>Volver</a>',

  auth_FB_already_linked_title: 'Ya está conectada',
  auth_FB_already_linked_message: 'Esta cuenta de Facebook es de %s. ¿Quieres cambiar a ese perfil?',
  auth_FB_already_linked_message_no_username:
    'Esta cuenta de Facebook es de otra persona. ¿Quieres cambiar a ese perfil?',
  auth_FB_already_linked_affirmative: 'Cambiar',
  auth_FB_already_linked_no_thanks: 'No, gracias',
  auth_FB_wrong_account_message: 'Ya habías conectado otra cuenta de Facebook. Usa esa.',
  vessik_security_challenge_title: '¿Eres tú?',
  vessik_security_challenge_message:
    'Para proteger tus partidas, hemos enviado un mensaje a <b>%s</b>. Confírmalo ahí.',
  vessik_security_challenge_button: 'Voy a mirar',

  session_end_title: 'Vuelve a iniciar sesión',
  session_end_message: 'Se ha cerrado tu sesión. Tus partidas te esperan.',
  sign_out_unsent_title: 'Algo sigue en camino',
  sign_out_unsent_message:
    'Una jugada, un mensaje o una compra tuya aún no ha llegado. Si cierras sesión ahora, puede perderse.',
  sign_out_unsent_stay: 'Espero',
  sign_out_unsent_leave: 'Cerrar sesión igualmente',
  sign_in_unsent_message:
    'Una jugada o un mensaje de otra cuenta aún no ha llegado. Si inicias sesión ahora, se perderá.',
  sign_in_unsent_go_on: 'Iniciar sesión igualmente',
};
