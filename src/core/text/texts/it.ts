/**
 * Italian language names and duration patterns, loaded only while Italian is spoken. A count other
 * than 1 takes the `_plural` entry: 1 gives "1 ora", 3 gives "3 ore". Short forms serve both.
 */
export default {
  language_en: 'Inglese',
  language_es: 'Spagnolo',
  language_fr: 'Francese',
  language_de: 'Tedesco',
  language_it: 'Italiano',
  language_pt: 'Portoghese',
  language_gb: 'Inglese (Regno Unito)',

  duration_short_days: '%d g',
  duration_short_hours: '%d h',
  duration_short_minutes: '%d min',
  duration_short_seconds: '%d s',

  duration_long_days: '%d giorno',
  duration_long_days_plural: '%d giorni',
  duration_long_hours: '%d ora',
  duration_long_hours_plural: '%d ore',
  duration_long_minutes: '%d minuto',
  duration_long_minutes_plural: '%d minuti',
  duration_long_seconds: '%d secondo',
  duration_long_seconds_plural: '%d secondi',
};
