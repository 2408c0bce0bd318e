import { write } from './say';

write({
  h1: 'Snowflake hunt|A por los copos|Chasse aux flocons|Flockenjagd|Caccia ai fiocchi|Caça aos flocos',
  p: 'Every S that you lay brings a snowflake. Who collects 20 of them?|Cada S que juegas trae un copo. ¿Quién reúne 20?|Chaque S que tu poses apporte un flocon. Qui en récolte 20 ?|Jedes S, das du legst, bringt eine Schneeflocke. Wer sammelt 20?|Ogni S che giochi porta un fiocco. Chi ne raccoglie 20?|Cada S que você joga traz um floco. Quem junta 20?',
});
