export default {
  language_en: 'Englisch',
  language_es: 'Spanisch',
  language_fr: 'Französisch',
  language_de: 'Deutsch',
  language_it: 'Italienisch',
  language_pt: 'Portugiesisch',
  language_gb: 'Englisch (UK)',

  duration_short_days: '%d T.',
  duration_short_hours: '%d Std.',
  duration_short_minutes: '%d Min.',
  duration_short_seconds: '%d Sek.',
};
