/**
 * German language names and duration patterns, loaded only while German is spoken. The short forms
 * are abbreviations without a `_plural` entry, so `loc` finds no plural and takes the same text
 * for every count.
 */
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

  duration_long_days: '%d Tag',
  duration_long_days_plural: '%d Tage',
  duration_long_hours: '%d Stunde',
  duration_long_hours_plural: '%d Stunden',
  duration_long_minutes: '%d Minute',
  duration_long_minutes_plural: '%d Minuten',
  duration_long_seconds: '%d Sekunde',
  duration_long_seconds_plural: '%d Sekunden',
};
