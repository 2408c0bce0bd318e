/**
 * English texts, bundled with the app because `translation` falls back to them for a key the
 * current language lacks. A new key therefore belongs here first, with `%d` where the count goes.
 */
export default {
  language_en: 'English',
  language_es: 'Spanish',
  language_fr: 'French',
  language_de: 'German',
  language_it: 'Italian',
  language_pt: 'Portuguese',
  language_gb: 'English (UK)',

  duration_short_days: '%dd',
  duration_short_hours: '%dh',
  duration_short_minutes: '%dm',
  duration_short_seconds: '%ds',

  duration_long_days: '%d day',
  duration_long_days_plural: '%d days',
  duration_long_hours: '%d hour',
  duration_long_hours_plural: '%d hours',
  duration_long_minutes: '%d minute',
  duration_long_minutes_plural: '%d minutes',
  duration_long_seconds: '%d second',
  duration_long_seconds_plural: '%d seconds',
};
