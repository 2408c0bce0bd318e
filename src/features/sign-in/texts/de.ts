export default {
  onboarding_login_dialog_header: 'Setz dich dazu',
  onboarding_login_dialog_questions: 'Fragen? <a>Schreib uns</a>',
  onboarding_login_error_title: 'Das hat nicht geklappt',
  onboarding_login_generic_error_message: 'Wir konnten dich nicht anmelden. Versuch es gleich noch einmal.',
  login_screen_header: 'Deine Buchstaben\nwarten schon',
  login_facebook_signin: 'Mit Facebook fortfahren',
  login_email_signin: 'Mit E-Mail fortfahren',
  login_apple_signin: 'Mit Apple fortfahren',
  login_divider_text: 'oder',
  lrm2_auth_login_start_view_controller_privacy_and_tos_agreement:
    'Wenn du spielst, stimmst du unseren <a>Nutzungsbedingungen</a> und der <a>Datenschutzerklärung</a> zu.',

  lrm2_auth_login_email_view_controller_title: 'Deine E-Mail',
  lrm2_auth_login_email_view_controller_email_placeholder: 'E-Mail-Adresse',
  lrm2_auth_login_email_view_controller_password_placeholder: 'Passwort',
  lrm2_auth_login_email_view_controller_start_playing: 'Losspielen',
  auth_button_next: 'Weiter',
  sign_in_email_question: 'Wohin darf Otto dir schreiben?',
  sign_in_email_malformed: 'Da fehlt noch etwas. Ist die Adresse vollständig?',
  vessik_invalid_email: 'Unsere Post kommt dort nicht an. Sieh noch einmal nach oder <a>schreib uns</a>.',

  lrm2_auth_login_start_view_controller_error_title: 'Das hat nicht geklappt',
  lrm2_auth_login_start_view_controller_captcha_error_message:
    'Wir konnten dein Konto nicht anlegen. Versuch es gleich noch einmal.',
  auth_message_create_account_captcha_title: 'Ein kurzes Wort',
  sign_in_challenge_task: 'Zeig Otto, dass du kein Roboter bist: Lege <b>%s</b>',
  sign_in_challenge_laid: '%1$s, Buchstabe %2$d von %3$d',
  sign_in_challenge_wrong: 'Das ist nicht das Wort. Deine Steine liegen wieder unten',
  sign_in_challenge_empty: 'Alle Steine liegen wieder unten',
  vessik_email_verification_dialog_header: 'Schau in dein Postfach',
  vessik_email_verification_dialog_message:
    'Wir haben eine Nachricht an <b>%s</b> geschickt. Bestätige dort deine Adresse, damit deine Spiele nie verloren gehen.',
  sign_in_to_the_games: 'Los geht’s',

  lrm2_auth_login_email_verification_view_controller_header: 'Dein Code',
  lrm2_auth_login_email_verification_view_controller_code_sent: 'Wir haben sechs Ziffern an <b>%s</b> geschickt',
  lrm2_auth_login_email_verification_view_controller_enter_code: 'Leg sie aufs Brett',
  lrm2_auth_login_email_verification_view_controller_incorrect_code: 'Das ist nicht der Code',
  lrm2_auth_login_email_verification_view_controller_resend_code: 'Nichts da? <a>Neuen Code schicken</a>',
  lrm2_auth_login_email_verification_view_controller_attempts_exhausted_error:
    'Das war vorerst der letzte Code. Warte bitte ein paar Minuten.',
  lrm2_auth_login_email_verification_view_controller_have_a_password: '<a>Ich habe ein Passwort</a>',
  lrm2_auth_login_email_verification_view_controller_contact_us: 'Hängst du fest? <a>Schreib uns</a>',
  lrm2_auth_login_email_verification_view_controller_forgot_password: '<a>Passwort vergessen?</a>',
  lrm2_auth_login_email_verification_view_controller_dialog_title: 'Ein neuer Code ist unterwegs',
  lrm2_auth_login_email_verification_view_controller_dialog_message:
    'Nur der neueste zählt. Wenn er sich versteckt, sieh im Spam nach.',
  lrm2_auth_login_email_verification_view_controller_error_title: 'Das hat nicht geklappt',
  lrm2_auth_login_email_verification_view_controller_request_error_message:
    'Wir konnten den Code nicht schicken. Versuch es gleich noch einmal.',
  lrm2_auth_login_email_verification_view_controller_validation_error_message:
    'Wir konnten den Code nicht prüfen. Lass dir einen neuen schicken.',
  sign_in_digit: 'Ziffer %1$d von %2$d',

  sign_in_password_note: 'Nur zu, Otto schaut nicht hin',
  sign_in_password_email: 'In der Adresse fehlt etwas. <a>Zurück</a>',
  sign_in_password_incorrect: 'Das Passwort passt nicht. <a>Zurück</a>',
  sign_in_password_generic: 'Wir konnten dich nicht anmelden. <a>Zurück</a>',

  auth_FB_already_linked_title: 'Schon verbunden',
  auth_FB_already_linked_message: 'Dieses Facebook-Konto gehört %s. Möchtest du zu diesem Konto wechseln?',
  auth_FB_already_linked_message_no_username:
    'Dieses Facebook-Konto gehört jemand anderem. Möchtest du zu diesem Konto wechseln?',
  auth_FB_already_linked_affirmative: 'Wechseln',
  auth_FB_already_linked_no_thanks: 'Nein, danke',
  auth_FB_wrong_account_message: 'Du hast schon ein anderes Facebook-Konto verbunden. Melde dich bitte damit an.',
  vessik_security_challenge_title: 'Bist du es?',
  vessik_security_challenge_message:
    'Damit deine Spiele sicher sind, haben wir eine Nachricht an <b>%s</b> geschickt. Bestätige es bitte dort.',
  vessik_security_challenge_button: 'Ich sehe nach',

  session_end_title: 'Melde dich bitte wieder an',
  session_end_message: 'Du wurdest abgemeldet. Deine Spiele warten auf dich.',
  sign_out_unsent_title: 'Da ist noch etwas unterwegs',
  sign_out_unsent_message:
    'Ein Zug, eine Nachricht oder ein Kauf von dir ist noch nicht angekommen. Wenn du dich jetzt abmeldest, geht das vielleicht verloren.',
  sign_out_unsent_stay: 'Ich warte',
  sign_out_unsent_leave: 'Trotzdem abmelden',
  sign_in_unsent_message:
    'Ein Zug oder eine Nachricht von einem anderen Konto ist noch nicht angekommen. Wenn du dich jetzt anmeldest, geht das verloren.',
  sign_in_unsent_go_on: 'Trotzdem anmelden',
};
