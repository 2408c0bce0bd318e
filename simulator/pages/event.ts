/*
 * Fills the page of a snowflake event from its address alone: `progress` is the number collected,
 * `ends` a time in milliseconds. It runs once from top to bottom, so the time left does not count
 * down while the page is open.
 */
import { say, write } from './say';

const query = new URLSearchParams(location.search);
const kGoal = 20;
const kHour = 3_600_000;
const found = Math.min(kGoal, Number(query.get('progress')) || 0);
/**
 * Begun hours count as whole ones: 90 minutes give 2. A time gone by, or none, gives 0.
 */
const hours = Math.max(0, Math.ceil(((Number(query.get('ends')) || 0) - Date.now()) / kHour));

write({
  h1: 'Snowflake hunt|A por los copos|Chasse aux flocons|Flockenjagd|Caccia ai fiocchi|Caça aos flocos',
  '#how':
    'Every S that you lay brings a snowflake. Collect 20 of them.|Cada S que juegas trae un copo. Reúne 20.|Chaque S que tu poses apporte un flocon. Récoltes-en 20.|Jedes S, das du legst, bringt eine Schneeflocke. Sammle 20.|Ogni S che giochi porta un fiocco. Raccoglie 20.|Cada S que você joga traz um floco. Junte 20.',
  '#prize':
    'Your prize: the badge “Full of zest”|Tu premio: la insignia «Con chispa»|Ton prix : le badge « Plein de zeste »|Dein Preis: das Abzeichen „Voller Schwung“|Il tuo premio: il distintivo «Pieno di brio»|Seu prêmio: o emblema “Cheio de energia”',
  '.action': 'Play|Jugar|Jouer|Spielen|Gioca|Jogar',
});
document.querySelector('progress')!.value = found;
document.getElementById('progress')!.textContent = `${found} / ${kGoal}`;
/**
 * From 48 hours on, days are rounded down: 71 hours read as 2 days, while 47 stay hours.
 */
const left =
  hours >= 48
    ? `${Math.floor(hours / 24)} ${say('days left|días más|jours restants|Tage übrig|giorni rimasti|dias restantes')}`
    : `${hours} ${say('h left|h más|h restantes|Std. übrig|ore rimaste|h restantes')}`;
document.getElementById('left')!.textContent = left;
