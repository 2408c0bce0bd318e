export default {
  onboarding_login_dialog_header: 'Puxe uma cadeira',
  onboarding_login_dialog_questions: 'Dúvidas? <a>Fale com a gente</a>',
  onboarding_login_error_title: 'Não deu certo',
  onboarding_login_generic_error_message: 'Não conseguimos fazer seu login. Tente de novo daqui a pouco.',
  login_screen_header: 'Suas letras\nestão esperando',
  login_facebook_signin: 'Continuar com o Facebook',
  login_email_signin: 'Continuar com o e-mail',
  login_apple_signin: 'Continuar com a Apple',
  login_divider_text: 'ou',
  lrm2_auth_login_start_view_controller_privacy_and_tos_agreement:
    'Ao jogar, você aceita nossos <a>termos de serviço</a> e a <a>política de privacidade</a>.',

  lrm2_auth_login_email_view_controller_title: 'Seu e-mail',
  lrm2_auth_login_email_view_controller_email_placeholder: 'Endereço de e-mail',
  lrm2_auth_login_email_view_controller_password_placeholder: 'Senha',
  lrm2_auth_login_email_view_controller_start_playing: 'Começar a jogar',
  auth_button_next: 'Avançar',
  sign_in_email_question: 'Para onde o Otto pode escrever?',
  sign_in_email_malformed: 'Está faltando algo. O endereço está completo?',
  vessik_invalid_email: 'Nossas mensagens não chegam a esse endereço. Confira ou <a>fale com a gente</a>.',

  lrm2_auth_login_start_view_controller_error_title: 'Não deu certo',
  lrm2_auth_login_start_view_controller_captcha_error_message:
    'Não conseguimos criar sua conta. Tente de novo daqui a pouco.',
  auth_message_create_account_captcha_title: 'Uma palavrinha',
  sign_in_challenge_task: 'Mostre ao Otto que você não é um robô: forme <b>%s</b>',
  sign_in_challenge_laid: '%1$s, letra %2$d de %3$d',
  sign_in_challenge_wrong: 'Essa não é a palavra. Suas peças voltaram ao lugar',
  sign_in_challenge_empty: 'Todas as peças voltaram ao lugar',
  vessik_email_verification_dialog_header: 'Olhe seu e-mail',
  vessik_email_verification_dialog_message:
    'Enviamos uma mensagem para <b>%s</b>. Confirme seu endereço por lá para nunca perder suas partidas.',
  sign_in_to_the_games: 'Vamos jogar',

  lrm2_auth_login_email_verification_view_controller_header: 'Seu código',
  lrm2_auth_login_email_verification_view_controller_code_sent: 'Enviamos seis dígitos para <b>%s</b>',
  lrm2_auth_login_email_verification_view_controller_enter_code: 'Coloque no tabuleiro',
  lrm2_auth_login_email_verification_view_controller_incorrect_code: 'Esse não é o código',
  lrm2_auth_login_email_verification_view_controller_resend_code: 'Não chegou? <a>Enviar outro código</a>',
  lrm2_auth_login_email_verification_view_controller_attempts_exhausted_error:
    'Esse foi o último código por enquanto. Espere alguns minutos.',
  lrm2_auth_login_email_verification_view_controller_have_a_password: '<a>Eu tenho uma senha</a>',
  lrm2_auth_login_email_verification_view_controller_contact_us: 'Travou? <a>Fale com a gente</a>',
  lrm2_auth_login_email_verification_view_controller_forgot_password: '<a>Esqueceu a senha?</a>',
  lrm2_auth_login_email_verification_view_controller_dialog_title: 'Um novo código está a caminho',
  lrm2_auth_login_email_verification_view_controller_dialog_message:
    'Só o mais novo vale. Se ele se esconder, olhe no spam.',
  lrm2_auth_login_email_verification_view_controller_error_title: 'Não deu certo',
  lrm2_auth_login_email_verification_view_controller_request_error_message:
    'Não conseguimos enviar o código. Tente de novo daqui a pouco.',
  lrm2_auth_login_email_verification_view_controller_validation_error_message:
    'Não conseguimos conferir o código. Peça um novo.',
  sign_in_digit: 'Dígito %1$d de %2$d',

  sign_in_password_note: 'Pode digitar, o Otto não está olhando',
  sign_in_password_email: 'Está faltando algo no endereço. <a>Voltar</a>',
  sign_in_password_incorrect: 'Essa senha não confere. <a>Voltar</a>',
  sign_in_password_generic: 'Não conseguimos fazer seu login. <a>Voltar</a>',

  auth_FB_already_linked_title: 'Já está conectada',
  auth_FB_already_linked_message: 'Esta conta do Facebook é de %s. Quer mudar para esse perfil?',
  auth_FB_already_linked_message_no_username: 'Esta conta do Facebook é de outra pessoa. Quer mudar para esse perfil?',
  auth_FB_already_linked_affirmative: 'Mudar',
  auth_FB_already_linked_no_thanks: 'Não, valeu',
  auth_FB_wrong_account_message: 'Você já conectou outra conta do Facebook. Use aquela.',
  vessik_security_challenge_title: 'É você?',
  vessik_security_challenge_message:
    'Para proteger suas partidas, enviamos uma mensagem para <b>%s</b>. Confirme por lá.',
  vessik_security_challenge_button: 'Vou olhar',

  session_end_title: 'Entre de novo',
  session_end_message: 'Sua sessão terminou. Suas partidas esperam por você.',
  sign_out_unsent_title: 'Ainda tem algo a caminho',
  sign_out_unsent_message:
    'Uma jogada, mensagem ou compra sua ainda não chegou. Se você sair agora, ela pode se perder.',
  sign_out_unsent_stay: 'Vou esperar',
  sign_out_unsent_leave: 'Sair mesmo assim',
  sign_in_unsent_message:
    'Uma jogada ou mensagem de outra conta ainda não chegou. Se você entrar agora, ela vai se perder.',
  sign_in_unsent_go_on: 'Entrar mesmo assim',
};
