export default {
  onboarding_login_dialog_header: 'Prends place',
  onboarding_login_dialog_questions: 'Des questions ? <a>Écris-nous</a>',
  onboarding_login_error_title: 'Ça n’a pas marché',
  onboarding_login_generic_error_message: 'Nous n’avons pas pu te connecter. Réessaie dans un instant.',
  login_screen_header: 'Tes lettres\nt’attendent',
  login_facebook_signin: 'Continuer avec Facebook',
  login_email_signin: 'Continuer par e-mail',
  login_apple_signin: 'Continuer avec Apple',
  login_divider_text: 'ou',
  lrm2_auth_login_start_view_controller_privacy_and_tos_agreement:
    'En jouant, tu acceptes nos <a>conditions d’utilisation</a> et notre <a>politique de confidentialité</a>.',

  lrm2_auth_login_email_view_controller_title: 'Ton e-mail',
  lrm2_auth_login_email_view_controller_email_placeholder: 'Adresse e-mail',
  lrm2_auth_login_email_view_controller_password_placeholder: 'Mot de passe',
  lrm2_auth_login_email_view_controller_start_playing: 'Jouer',
  auth_button_next: 'Suivant',
  sign_in_email_question: 'Où Otto peut-⁠il t’écrire ?',
  sign_in_email_malformed: 'Il manque quelque chose. L’adresse est-elle complète ?',
  vessik_invalid_email: 'Notre courrier n’arrive pas à cette adresse. Vérifie-la ou <a>écris-nous</a>.',

  lrm2_auth_login_start_view_controller_error_title: 'Ça n’a pas marché',
  lrm2_auth_login_start_view_controller_captcha_error_message:
    'Nous n’avons pas pu créer ton compte. Réessaie dans un instant.',
  auth_message_create_account_captcha_title: 'Un petit mot',
  sign_in_challenge_task: 'Montre à Otto que tu n’es pas un robot : écris <b>%s</b>',
  sign_in_challenge_laid: '%1$s, lettre %2$d sur %3$d',
  sign_in_challenge_wrong: 'Ce n’est pas le bon mot. Tes lettres sont revenues',
  sign_in_challenge_empty: 'Toutes les lettres sont revenues',
  vessik_email_verification_dialog_header: 'Regarde tes e-mails',
  vessik_email_verification_dialog_message:
    'Nous avons envoyé un message à <b>%s</b>. Confirmes-y ton adresse pour ne jamais perdre tes parties.',
  sign_in_to_the_games: 'C’est parti',

  lrm2_auth_login_email_verification_view_controller_header: 'Ton code',
  lrm2_auth_login_email_verification_view_controller_code_sent: 'Nous avons envoyé six chiffres à <b>%s</b>',
  lrm2_auth_login_email_verification_view_controller_enter_code: 'Pose-les sur le plateau',
  lrm2_auth_login_email_verification_view_controller_incorrect_code: 'Ce n’est pas le bon code',
  lrm2_auth_login_email_verification_view_controller_resend_code: 'Rien reçu ? <a>Envoyer un nouveau code</a>',
  lrm2_auth_login_email_verification_view_controller_attempts_exhausted_error:
    'C’était le dernier code pour l’instant. Patiente quelques minutes.',
  lrm2_auth_login_email_verification_view_controller_have_a_password: '<a>J’ai un mot de passe</a>',
  lrm2_auth_login_email_verification_view_controller_contact_us: 'Un souci ? <a>Écris-nous</a>',
  lrm2_auth_login_email_verification_view_controller_forgot_password: '<a>Mot de passe oublié ?</a>',
  lrm2_auth_login_email_verification_view_controller_dialog_title: 'Un nouveau code est en route',
  lrm2_auth_login_email_verification_view_controller_dialog_message:
    'Seul le plus récent compte. S’il se cache, regarde dans tes spams.',
  lrm2_auth_login_email_verification_view_controller_error_title: 'Ça n’a pas marché',
  lrm2_auth_login_email_verification_view_controller_request_error_message:
    'Nous n’avons pas pu envoyer le code. Réessaie dans un instant.',
  lrm2_auth_login_email_verification_view_controller_validation_error_message:
    'Nous n’avons pas pu vérifier le code. Demandes-en un nouveau.',
  sign_in_digit: 'Chiffre %1$d sur %2$d',

  sign_in_password_note: 'Vas-y, Otto ne regarde pas',
  sign_in_password_email: 'Il manque quelque chose dans l’adresse. <a>Revenir</a>',
  sign_in_password_incorrect: 'Ce mot de passe ne va pas. <a>Revenir</a>',
  sign_in_password_generic: 'Nous n’avons pas pu te connecter. <a>Revenir</a>',

  auth_FB_already_linked_title: 'Déjà connecté',
  auth_FB_already_linked_message: 'Ce compte Facebook appartient à %s. Veux-tu passer sur ce compte ?',
  auth_FB_already_linked_message_no_username:
    'Ce compte Facebook appartient à quelqu’un d’autre. Veux-tu passer sur ce compte ?',
  auth_FB_already_linked_affirmative: 'Changer',
  auth_FB_already_linked_no_thanks: 'Non merci',
  auth_FB_wrong_account_message: 'Tu as déjà connecté un autre compte Facebook. Utilise celui-là.',
  vessik_security_challenge_title: 'C’est bien toi ?',
  vessik_security_challenge_message:
    'Pour protéger tes parties, nous avons envoyé un message à <b>%s</b>. Confirme-le là-bas.',
  vessik_security_challenge_button: 'Je regarde',

  session_end_title: 'Reconnecte-toi',
  session_end_message: 'Ta session a pris fin. Tes parties t’attendent.',
  sign_out_unsent_title: 'Quelque chose est encore en route',
  sign_out_unsent_message:
    'Un de tes coups, de tes messages ou de tes achats n’est pas encore arrivé. Si tu te déconnectes maintenant, il risque d’être perdu.',
  sign_out_unsent_stay: 'J’attends',
  sign_out_unsent_leave: 'Me déconnecter quand même',
  sign_in_unsent_message:
    'Un coup ou un message d’un autre compte n’est pas encore arrivé. Si tu te connectes maintenant, il sera perdu.',
  sign_in_unsent_go_on: 'Me connecter quand même',
};
