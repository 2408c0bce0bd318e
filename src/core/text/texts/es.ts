/**
 * Spanish language names and short duration patterns; `sprintf` puts the count of one unit at
 * `%d`.
 */
export default {
  language_en: 'Inglés',
  language_es: 'Español',
  language_fr: 'Francés',
  language_de: 'Alemán',
  language_it: 'Italiano',
  language_pt: 'Portugués',
  language_gb: 'Inglés (Reino Unido)',

  duration_short_days: '%d d',
  duration_short_hours: '%d h',
  duration_short_minutes: '%d min',
  duration_short_seconds: '%d s',
};
