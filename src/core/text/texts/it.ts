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
};
