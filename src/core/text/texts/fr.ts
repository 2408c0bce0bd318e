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
};
