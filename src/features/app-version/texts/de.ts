export default {
  rateme_simple_dialog_title: 'Macht das Spiel Spaß?',
  rateme_simple_dialog_body_ios: 'Deine Bewertung hilft anderen Wortfans, Lorimo zu finden. Das dauert eine Minute.',
  rateme_simple_dialog_body_android: 'Deine Sterne helfen anderen Wortfans, Lorimo zu finden. Das dauert eine Minute.',
  rateme_simple_dialog_button_yes: 'Lorimo bewerten',
  rateme_dialog_title: 'Wie gefällt dir Lorimo?',
  rateme_dialog_text: 'Tipp auf einen Stern und sag es uns.',
  rateme_dialog_close: 'Nicht jetzt',
  rateme_ways_title: 'Danke!',
  rateme_ways_message: 'Erzählst du es auch anderen? Oder schreib uns: Wir lesen jeden Brief.',
  rateme_ways_write: 'Uns schreiben',
  app_update_offered_title: 'Eine neue Version ist da',
  app_update_offered_message: 'Sie liegt für dich bereit. Deine Spiele warten, wo du sie verlassen hast.',
  app_update_later: 'Später',
  app_update_needed_title: 'Zeit für ein Update',
  app_update_needed_message:
    'Diese Version hat ihr letztes Wort gespielt. Hol dir die neue, und deine Spiele gehen weiter.',
  app_update_button: 'Aktualisieren',
};
