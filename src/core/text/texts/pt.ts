/**
 * Portuguese language names and duration patterns, used for any `pt` tag, such as `pt-BR`. The
 * `_plural` entries apply from 2 on, as in French: "1 dia", but "2 dias". Short forms serve both.
 */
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

  duration_long_days: '%d dia',
  duration_long_days_plural: '%d dias',
  duration_long_hours: '%d hora',
  duration_long_hours_plural: '%d horas',
  duration_long_minutes: '%d minuto',
  duration_long_minutes_plural: '%d minutos',
  duration_long_seconds: '%d segundo',
  duration_long_seconds_plural: '%d segundos',
};
