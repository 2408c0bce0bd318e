export default {
  rateme_simple_dialog_title: 'Ti piace il gioco?',
  rateme_simple_dialog_body_ios: 'Il tuo voto aiuta altri amanti delle parole a trovare Lorimo. Basta un minuto.',
  rateme_simple_dialog_body_android:
    'Le tue stelle aiutano altri amanti delle parole a trovare Lorimo. Basta un minuto.',
  rateme_simple_dialog_button_yes: 'Vota Lorimo',
  rateme_dialog_title: 'Che ne pensi di Lorimo?',
  rateme_dialog_text: 'Tocca una stella e faccelo sapere.',
  rateme_dialog_close: 'Non ora',
  rateme_ways_title: 'Grazie!',
  rateme_ways_message: 'Lo dici anche agli altri? Oppure scrivici: leggiamo ogni lettera.',
  rateme_ways_write: 'Scrivici',
  app_update_offered_title: 'C’è una nuova versione',
  app_update_offered_message: 'È pronta per te. Le tue partite ti aspettano dove le hai lasciate.',
  app_update_later: 'Più tardi',
  app_update_needed_title: 'È ora di aggiornare',
  app_update_needed_message:
    'Questa versione ha giocato la sua ultima parola. Prendi la nuova e le tue partite continuano.',
  app_update_button: 'Aggiorna',
};
