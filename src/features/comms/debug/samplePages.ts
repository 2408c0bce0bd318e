/*
 * Supplies the news pages that the debug menu can open, as plain configuration objects with their
 * titles. Small helpers build the modules, a frame with a header goes around many of them, and a
 * table of demos is turned into sponsored pages. Parts often leave fields out on purpose of the
 * sample, so that the page's own defaults show. The objects have to survive JSON.stringify, as the
 * menu sends them on as text: no functions and no undefined that matters.
 */
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { CommsModuleType as Type } from '../models/CommsModule';
import { ImageModuleDefaults } from '../models/commsChannelScreenDefaults';

const spacer = (height: number) => ({ moduleType: Type.Spacer, height });
/**
 * `more` is spread last, so it can add fields and also replace the words. It may hold language
 * blocks too, as the sample with `de` and `fr` does.
 */
const text = (words: string, more: object = {}) => ({ moduleType: Type.Text, text: words, ...more });
/**
 * Called without arguments it yields a module with only its type, which shows what a button is
 * like by default.
 */
const button = (more: object = {}) => ({ moduleType: Type.Button, ...more });
const title = (words: string) => text(words, { fontSize: 28, fontWeight: 900 });
/**
 * `more` is merged at the top level only: a commsHeaderParams in it would replace the whole
 * header, headerText included, and a `modules` would replace the list. Pages that need another
 * header or no margin are therefore written out in full below.
 */
const headed = (headerText: string, modules: readonly object[], more: object = {}) => ({
  commsHeaderParams: { headerText },
  unjustifiedVerticalMargin: 16,
  modules,
  ...more,
});

/**
 * `more` is appended as it stands, so it must bring its own leading & and be encoded already, as
 * '&qv_package_id=…' does for the purchase dialog. Without it the link carries just the action and
 * the screen.
 */
const toScreen = (screen: string, more = '') =>
  `https://www.lorimo.example/?qv_action=${DeepLinkAction.Navigate}&qv_screen=${screen}${more}`;

/**
 * One row becomes one page with four modules: the sponsor's line, the definition, a film and a
 * button to share.
 */
interface Demo {
  /**
   * Shown on the page and in the title of the menu's cell.
   */
  readonly sponsor: string;
  /**
   * Appears in three places: the definition, the message to share and the cell's title. It tells
   * apart the cells of a sponsor with several rows.
   */
  readonly word: string;
  /**
   * Becomes the only definition in the only group of allDefinitions, hence the two nested arrays
   * in the page.
   */
  readonly definition: string;
  /**
   * Used twice, as the ground of the header and as the colour of the sponsor's line, so it must be
   * readable against both the header's text and the page.
   */
  readonly colour: string;
}

/** A word of the day that somebody pays for. The sponsors are made up. */
const sponsored = ({ colour, definition, sponsor, word }: Demo) => ({
  commsHeaderParams: { headerText: 'Word of the Day', headerBackgroundColor: colour },
  unjustifiedVerticalMargin: 16,
  modules: [
    text(`Brought to you by ${sponsor}`, { fontWeight: 700, textColor: colour }),
    { moduleType: Type.Definition, word, allDefinitions: [{ definitions: [definition] }] },
    { moduleType: Type.Video },
    button({ buttonText: 'Share the word', shareMessageText: `Today’s word is ${word}` }),
  ],
});

/**
 * The order here is the order in the menu, where these stand after the numbered tests and before
 * the design proofs. The first row gives the cell 'Demo - Bright Stage WOTD "TALENT"'. A new row
 * needs nothing else: samplePages maps over the whole table.
 */
const demos: readonly Demo[] = [
  { sponsor: 'Bright Stage', word: 'TALENT', definition: 'What one is good at by nature.', colour: '#8A4FC0' },
  { sponsor: 'Safe Otter', word: 'WHEE', definition: 'What one says on a slide.', colour: '#14695F' },
  { sponsor: 'Safe Otter', word: 'WOODCHUCK', definition: 'A large rodent that chucks no wood.', colour: '#14695F' },
  { sponsor: 'Button and Quest', word: 'NOOK', definition: 'A small corner in which to hide.', colour: '#C9243C' },
  { sponsor: 'Corner Shop', word: 'HOLIDAY', definition: 'A day on which nobody has to work.', colour: '#98390A' },
];

/** By the title of their cells, configurations of news pages. */
export const samplePages = (): readonly (readonly [title: string, configuration: object])[] => [
  ['(1) Root Comms Config Defaults', { commsHeaderParams: {}, modules: [text('Nothing but the defaults')] }],
  [
    '(2) Root Comms Config Style A',
    {
      commsHeaderParams: { headerText: 'Style A', headerBackgroundColor: '#14695F' },
      bodyBackgroundColor: '#DDF3EF',
      justifyContent: 'space-between',
      scrollLock: true,
      modules: [text('At the top'), text('In the middle'), text('At the bottom')],
    },
  ],
  [
    '(3) Root Comms Config Style B',
    headed('Style B', [title('Over a picture'), text('It fills the page.')], {
      bodyBackgroundImageURI: ImageModuleDefaults.source,
      bodyBackgroundImageResizeMode: 'cover',
    }),
  ],
  [
    '(4) Text Module Test',
    headed('Texts', [
      ...[300, 500, 700, 900].map(fontWeight => text(`Weight ${fontWeight}`, { fontWeight })),
      ...['left', 'center', 'right'].map(textAlign => text(textAlign, { textAlign })),
      text('On a ground of its own', { backgroundColor: '#2F2569', textColor: 'white' }),
      text('Hello', { de: { text: 'Hallo' }, fr: { text: 'Salut' } }),
    ]),
  ],
  ['(5) Image Module Test', headed('Pictures', [{ moduleType: Type.Image }])],
  [
    '(6) Video Module Test',
    headed('Films', [
      { moduleType: Type.Video },
      { moduleType: Type.Video, autoplay: true, controls: false, showPosterOnEnd: true },
    ]),
  ],
  [
    '(7) Button Module Test',
    headed('Buttons', [
      button(),
      button({ buttonText: 'In its own colours', backgroundColor: '#14695F', borderColor: '#08332F' }),
      button({ buttonText: 'To the store', onPressTargetURI: toScreen(DeepLinkScreen.Store) }),
      button({ buttonText: 'Share', shareMessageText: 'Play with me!' }),
    ]),
  ],
  [
    '(8) Definition Module Test',
    headed('Words', [
      { moduleType: Type.Definition, word: 'QUARTZ' },
      { moduleType: Type.Definition, word: 'HONEY', example: 'Bees make honey.', hideOrigin: true },
    ]),
  ],
  [
    '(9) Purchase Button Module Test',
    headed('For sale', [
      button({
        buttonText: 'Buy',
        onPressTargetURI: toScreen(DeepLinkScreen.PurchaseDialog, '&qv_package_id=lrm3_bundle_ads_free'),
      }),
    ]),
  ],
  ...demos.map(demo => [`Demo - ${demo.sponsor} WOTD "${demo.word}"`, sponsored(demo)] as const),
  [
    'Design Proof A',
    {
      commsHeaderParams: { headerText: 'Word of the Day' },
      modules: [
        { moduleType: Type.Definition, word: 'QUARTZ', example: 'Her old watch ran on a tiny slice of quartz.' },
        button(),
        { moduleType: Type.Video },
      ],
    },
  ],
  [
    'Design Proof B',
    { modules: [{ moduleType: Type.Image }, spacer(18), title('No header'), spacer(24), button(), spacer(32)] },
  ],
  [
    'Design Proof C',
    headed('Film first', [{ moduleType: Type.Video, autoplay: true }, title('What comes next?'), button()]),
  ],
  [
    'Design Proof D',
    {
      commsHeaderParams: { headerText: 'In the middle' },
      justifyContent: 'center',
      modules: [title('One thing only'), spacer(16), button()],
    },
  ],
];
