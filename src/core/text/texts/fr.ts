/**
 * French language names and duration patterns, loaded only while French is spoken. The `_plural`
 * entries apply from 2 on, so 1 gives "1 jour" and 2 gives "2 jours"; short forms serve both.
 */
export default {
  language_en: 'Anglais',
  language_es: 'Espagnol',
  language_fr: 'Français',
  language_de: 'Allemand',
  language_it: 'Italien',
  language_pt: 'Portugais',
  language_gb: 'Anglais (Royaume-Uni)',

  duration_short_days: '%d j',
  duration_short_hours: '%d h',
  duration_short_minutes: '%d min',
  duration_short_seconds: '%d s',

  duration_long_days: '%d jour',
  duration_long_days_plural: '%d jours',
  duration_long_hours: '%d heure',
  duration_long_hours_plural: '%d heures',
  duration_long_minutes: '%d minute',
  duration_long_minutes_plural: '%d minutes',
  duration_long_seconds: '%d seconde',
  duration_long_seconds_plural: '%d secondes',
};
