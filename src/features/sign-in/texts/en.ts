export default {
  onboarding_login_dialog_header: 'Pull up a chair',
  onboarding_login_dialog_questions: 'Questions? <a>Talk to us</a>',
  onboarding_login_error_title: 'That didn’t work',
  onboarding_login_generic_error_message: 'We couldn’t sign you in. Please try again in a moment.',
  login_screen_header: 'Your letters\nare waiting',
  login_facebook_signin: 'Continue with Facebook',
  login_email_signin: 'Continue with e-mail',
  login_apple_signin: 'Continue with Apple',
  login_divider_text: 'or',
  lrm2_auth_login_start_view_controller_privacy_and_tos_agreement:
    'By playing you agree to our <a>terms of service</a> and <a>privacy policy</a>.',

  lrm2_auth_login_email_view_controller_title: 'Your e-mail',
  lrm2_auth_login_email_view_controller_email_placeholder: 'E-mail address',
  lrm2_auth_login_email_view_controller_password_placeholder: 'Password',
  lrm2_auth_login_email_view_controller_start_playing: 'Start playing',
  auth_button_next: 'Next',
  sign_in_email_question: 'Where can Otto write to you?',
  sign_in_email_malformed: 'Something is missing there. Is the address complete?',
  vessik_invalid_email: 'Our mail doesn’t reach this address. Please check it, or <a>talk to us</a>.',

  lrm2_auth_login_start_view_controller_error_title: 'That didn’t work',
  lrm2_auth_login_start_view_controller_captcha_error_message:
    'We couldn’t create your account. Please try again in a moment.',
  auth_message_create_account_captcha_title: 'One quick word',
  sign_in_challenge_task: 'Show Otto that you’re a player, not a robot: spell <b>%s</b>',
  sign_in_challenge_laid: '%1$s, letter %2$d of %3$d',
  sign_in_challenge_wrong: 'That’s not the word. Your tiles are back',
  sign_in_challenge_empty: 'All tiles are back',
  vessik_email_verification_dialog_header: 'Have a look at your mail',
  vessik_email_verification_dialog_message:
    'We’ve sent a message to <b>%s</b>. Confirm your address there, so that you never lose your games.',
  sign_in_to_the_games: 'Let’s play',

  lrm2_auth_login_email_verification_view_controller_header: 'Your code',
  lrm2_auth_login_email_verification_view_controller_code_sent: 'We’ve sent six digits to <b>%s</b>',
  lrm2_auth_login_email_verification_view_controller_enter_code: 'Put them on the board',
  lrm2_auth_login_email_verification_view_controller_incorrect_code: 'That’s not the code',
  lrm2_auth_login_email_verification_view_controller_resend_code: 'Nothing there? <a>Send a new code</a>',
  lrm2_auth_login_email_verification_view_controller_attempts_exhausted_error:
    'That was the last code for now. Please wait a few minutes.',
  lrm2_auth_login_email_verification_view_controller_have_a_password: '<a>I have a password</a>',
  lrm2_auth_login_email_verification_view_controller_contact_us: 'Stuck? <a>Talk to us</a>',
  lrm2_auth_login_email_verification_view_controller_forgot_password: '<a>Forgot your password?</a>',
  lrm2_auth_login_email_verification_view_controller_dialog_title: 'A new code is on its way',
  lrm2_auth_login_email_verification_view_controller_dialog_message:
    'Only the newest one counts. If it hides, look among your spam.',
  lrm2_auth_login_email_verification_view_controller_error_title: 'That didn’t work',
  lrm2_auth_login_email_verification_view_controller_request_error_message:
    'We couldn’t send the code. Please try again in a moment.',
  lrm2_auth_login_email_verification_view_controller_validation_error_message:
    'We couldn’t check the code. Please ask for a new one.',
  sign_in_digit: 'Digit %1$d of %2$d',

  sign_in_password_note: 'Go ahead, Otto isn’t looking',
  sign_in_password_email: 'Something is missing in the address. <a>Go back</a>',
  sign_in_password_incorrect: 'That password doesn’t fit. <a>Go back</a>',
  sign_in_password_generic: 'We couldn’t sign you in. <a>Go back</a>',

  auth_FB_already_linked_title: 'Already connected',
  auth_FB_already_linked_message: 'This Facebook account belongs to %s. Do you want to switch to that player?',
  auth_FB_already_linked_message_no_username:
    'This Facebook account belongs to another player. Do you want to switch to that player?',
  auth_FB_already_linked_affirmative: 'Switch',
  auth_FB_already_linked_no_thanks: 'No, thanks',
  auth_FB_wrong_account_message: 'You’ve connected another Facebook account before. Please use that one.',
  vessik_security_challenge_title: 'Is it you?',
  vessik_security_challenge_message:
    'To keep your games safe, we’ve sent a message to <b>%s</b>. Please confirm it there.',
  vessik_security_challenge_button: 'I’ll have a look',

  session_end_title: 'Please sign in again',
  session_end_message: 'You were signed out. Your games are waiting for you.',
  sign_out_unsent_title: 'Something is still on its way',
  sign_out_unsent_message:
    'A move, a message or a purchase of yours hasn’t arrived yet. If you sign out now, it may be lost.',
  sign_out_unsent_stay: 'I’ll wait',
  sign_out_unsent_leave: 'Sign out anyway',
  sign_in_unsent_message:
    'A move or a message from another account hasn’t arrived yet. If you sign in now, it will be lost.',
  sign_in_unsent_go_on: 'Sign in anyway',
};
