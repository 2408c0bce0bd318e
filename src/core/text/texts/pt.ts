export default {
  language_en: 'Inglês',
  language_es: 'Espanhol',
  language_fr: 'Francês',
  language_de: 'Alemão',
  language_it: 'Italiano',
  language_pt: 'Português',
  language_gb: 'Inglês (Reino Unido)',

  duration_short_days: '%d d',
  duration_short_hours: '%d h',
  duration_short_minutes: '%d min',
  duration_short_seconds: '%d s',
};
