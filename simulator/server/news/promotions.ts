/*
 * Holds the state of the makers' news and turns it into promotions for the experiments.
 * newsVariables is the way in: it asks news whether there is anything to show, then builds the
 * list for a cold or a warm launch. Both lists are made anew at each call, so a changed switch,
 * host or language shows at the next one. Their dates come from the stored begun and end instead
 * of the clock, which keeps them still between requests.
 */
import { ColdLaunchOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInSeconds, kSecondInMillis } from '@/core/time/TimeConstants';
import { CommsChannelCtaType, CommsChannelTemplate, CommsChannelType } from '@/features/comms/models/commsChannelNames';
import { localised } from '../localised';
import { memory, now } from '../service';
import { askedLanguage } from '../spoken';
import { currentWorld } from '../worlds';
import { newsPage } from './newsPage';

/**
 * Each field holds all languages in one string, and its name goes out unchanged as the key in
 * every translation.
 */
interface Texts {
  readonly title_text: string;
  readonly subtitle_text: string;
  readonly header_left: string;
}

/** Each text in every language: "Hello|Hola|Salut|Hallo|Ciao|Olá". */
function translated(texts: Texts) {
  // Each text is split once, here; textsIn then only picks a language from the result.
  const fields = Object.entries(texts).map(([name, each]) => [name, localised(each)] as const);
  const languages = Object.keys(localised(''));
  // English comes out twice, at the top and again in translation_text, unlike with inEach in
  // newsPage.ts, which takes it out of the others. Hello|Hola as title_text gives Hello at the top
  // and Hola under its language.
  const textsIn = (language: string) => Object.fromEntries(fields.map(([name, each]) => [name, each[language]]));
  return {
    ...textsIn('en'),
    translation_text: Object.fromEntries(languages.map(language => [language, textsIn(language)])),
  };
}

const kNews = 'News|Novedades|Du nouveau|Neues|Novità|Novidades';

/** What the panel changes. */
export const news = memory(scenario => ({
  /** Newcomers have enough that is new. */
  hasPromotions: scenario !== 'newcomer',
  hasDialogs: scenario !== 'newcomer',
  takesOverWord: false,
  hasFilm: true,
  /** In seconds. A promotion whose end moves is a new one to players. */
  begun: Math.floor(now() / kSecondInMillis),
  /** In seconds, of the first promotion. */
  end: now() / kSecondInMillis + 42 * kDayInSeconds,
}));

const promotions = () => {
  const { host } = currentWorld();
  // In seconds, like the dates below. The common span runs from 3 days before this moment to 30
  // days after it; the first promotion has an end of its own, at first 42 days away.
  const { begun } = news.now;
  const forAll = {
    start_date: begun - 3 * kDayInSeconds,
    end_date: begun + 30 * kDayInSeconds,
    show_for_payers: true,
    show_for_free: true,
    base_image_url: `http://${host}/api/events/`,
    background_image: 'comms_sea',
    min_app_version_ios: '5.0',
    min_app_version_android: '5.0',
  };
  // The order of spreading matters: what follows forAll replaces it, as end_date does in the
  // first, background_image in the other two, and show_for_free in the third, which leaves it to
  // those who pay.
  return [
    {
      ...forAll,
      ...translated({
        title_text:
          'The sea sends letters|El mar envía letras|La mer envoie des lettres|Das Meer schickt Buchstaben|Il mare manda lettere|O mar manda letras',
        subtitle_text:
          'Six weeks of waves|Seis semanas de olas|Six semaines de vagues|Sechs Wochen Wellen|Sei settimane di onde|Seis semanas de ondas',
        header_left: kNews,
      }),
      end_date: news.now.end,
      feature_id: 'sea_sends_letters',
      image_right: 'comms_otto',
      cta_type: CommsChannelCtaType.ScreenConfig,
      screen_config: newsPage(news.now.hasFilm),
      WOTD_takeover: news.now.takesOverWord,
    },
    {
      ...forAll,
      ...translated({
        title_text:
          'Games among friends|Partidas entre amigos|Entre amis|Spiele unter Freunden|Partite fra amici|Partidas entre amigos',
        subtitle_text:
          'Who has not played for long?|¿Quién lleva tiempo sin jugar?|Qui n’a plus joué depuis longtemps ?|Wer hat lange nicht gespielt?|Chi non gioca da tanto?|Quem não joga há tempos?',
        header_left: kNews,
      }),
      type: CommsChannelType.Referral,
      feature_id: 'among_friends',
      background_image: 'comms_friends',
      template_id: CommsChannelTemplate.C,
      image_left: 'comms_hi',
      cta_type: CommsChannelCtaType.DeepLink,
      cta_link: 'https://www.lorimo.example/?qv_action=navigate&qv_screen=social',
    },
    {
      ...forAll,
      ...translated({
        title_text: 'Thank you!|¡Gracias!|Merci !|Danke!|Grazie!|Obrigado!',
        subtitle_text:
          'You play without ads. Read what comes of it|Juegas sin anuncios. Lee qué hacemos con ello|Tu joues sans pub. Lis ce que ça permet|Du spielst ohne Werbung. Lies, was daraus wird|Giochi senza pubblicità. Leggi che cosa ne nasce|Você joga sem anúncios. Leia o que isso rende',
        header_left: kNews,
      }),
      show_for_free: false,
      feature_id: 'thank_you',
      background_image: 'comms_thanks',
      image_right: 'comms_heart',
      cta_type: CommsChannelCtaType.WebView,
      cta_link: `http://${host}/simulator/pages/news.html?lang=${askedLanguage()}`,
    },
  ];
};

/** Those that may change while players are in the app. */
const onReturn = () => {
  // The first promotion serves as the mould. Its dates stay, so ending it soon ends this one too,
  // while texts, id, background and link are replaced. image_right and screen_config are set to
  // undefined to cover the mould's own, which would otherwise come along.
  const [first] = promotions();
  return [
    {
      ...first,
      ...translated({
        title_text:
          'Behind the board|Detrás del tablero|Derrière le plateau|Hinter dem Brett|Dietro il tabellone|Por trás do tabuleiro',
        subtitle_text:
          'Where do our words come from?|¿De dónde salen las palabras?|D’où viennent nos mots ?|Woher kommen unsere Wörter?|Da dove vengono le parole?|De onde vêm as palavras?',
        header_left: kNews,
      }),
      feature_id: 'behind_the_board',
      background_image: 'comms_thanks',
      image_right: undefined,
      WOTD_takeover: false,
      screen_config: undefined,
      cta_type: CommsChannelCtaType.Browser,
      cta_link: 'https://www.lorimo.example/words',
      cta_text: undefined,
    },
  ];
};

/** What the experiments bring of the makers' news. */
export function newsVariables(name: string): object | undefined {
  // Comes before the name is looked at, so without promotions both launches get undefined and not
  // an empty list.
  if (!news.now.hasPromotions) return undefined;
  switch (name) {
    case ColdLaunchOptimizations.CommsChannel:
      return { master_on: true, configuration: promotions() };
    case WarmLaunchOptimizations.CommsCenter:
      return { master_on: true, configuration: onReturn() };
    default:
      return undefined;
  }
}

/** The first promotion ends in a minute. */
export const endPromotionSoon = (): void => void (news.now = { ...news.now, end: now() / kSecondInMillis + 60 });
