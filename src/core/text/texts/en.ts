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
};
