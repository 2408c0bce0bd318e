/** Entries written for this dictionary, the words of the day among them. */
type ChosenEntry = {
  /**
   * Written without slashes or brackets. Words of more than one syllable carry the stress mark ˈ
   * in front of the stressed one, as in ˈhʌni, while words of a single syllable such as taɪd have
   * none. The r is written wherever it is spelled, as in kwɔːrts and ˈembər, so a new entry should
   * follow the same accent.
   */
  readonly ipa: string;
  /**
   * Set on WHISPER alone, whose definitions begin with “To”. The entries without it all describe
   * nouns, also where the word can be a verb too, as DRIZZLE and WALTZ can. Code that reads an
   * entry has to take a missing kind as a noun, and another kind of word needs a wider type first.
   */
  readonly kind?: 'verb';
  /**
   * One or two in each entry, though the type would allow an empty list as well. Each is a full
   * sentence in form, with a capital and a full stop, because these texts do not pass through the
   * helper in wordNet.ts that adds both to the meanings found there.
   */
  readonly definitions: readonly string[];
  /**
   * Holds the word in whatever form the sentence needs: “lanterns” for LANTERN, “whispered” for
   * WHISPER, and in small letters. A search for the key has to ignore case, and even then it finds
   * just the part that the two forms share. Apostrophes are typographic, as in “it’s”, so they do
   * not end the single-quoted string.
   */
  readonly example: string;
  /**
   * Free text for people, with no fixed pattern to take apart. Many begin with “From” and a
   * language, but PUZZLE says that nobody knows, JIGSAW explains its two halves and ZEPHYR quotes
   * no foreign word. Quoted words stand in curly quotes and keep their accents, as in “thȳmel”, so
   * the file has to stay UTF-8.
   */
  readonly origin: string;
};

/**
 * The order of the keys matters: wordCalendar takes them with Object.keys and picks the word at
 * the day number modulo their count. There are 31, so day 20000 gets index 5, LANTERN, and the
 * calendar runs 31 days, from 19993 with PILLOW to 20023, with each word once. A 32nd entry at the
 * end would already move day 20000 to index 0, QUARTZ, and change nearly every other day. Keys are
 * in capitals, and a word without an entry gives undefined at run time.
 */
export const chosenEntries: Readonly<Record<string, ChosenEntry>> = {
  QUARTZ: {
    ipa: 'kwɔːrts',
    definitions: [
      'A hard mineral, clear or coloured, found in many rocks all over the world.',
      'A thin piece of it that keeps the time in clocks and watches.',
    ],
    example: 'Her old watch ran on a tiny slice of quartz.',
    origin: 'From German “Quarz”.',
  },
  TIDE: {
    ipa: 'taɪd',
    definitions: ['The rise and fall of the sea, twice a day.', 'A change that carries many along.'],
    example: 'At low tide they walked to the island.',
    origin: 'From Old English “tid”, time.',
  },
  HONEY: {
    ipa: 'ˈhʌni',
    definitions: ['The sweet, golden food that bees make from nectar.', 'A name for somebody dear.'],
    example: 'He stirred a spoon of honey into his tea.',
    origin: 'From Old English “hunig”.',
  },
  JIGSAW: {
    ipa: 'ˈdʒɪɡsɔː',
    definitions: ['A picture cut into pieces to be put together again.', 'A saw with a fine blade for cutting curves.'],
    example: 'The last piece of the jigsaw was under the cat.',
    origin: 'From “jig”, a lively dance, and “saw”: its blade hops up and down.',
  },
  PEARL: {
    ipa: 'pɜːrl',
    definitions: ['A smooth, shining bead that grows inside an oyster.', 'Something rare and fine.'],
    example: 'She found a pearl in her soup.',
    origin: 'From Old French “perle”.',
  },
  LANTERN: {
    ipa: 'ˈlæntərn',
    definitions: ['A light in a case of glass or paper that can be carried or hung up.'],
    example: 'Paper lanterns swung between the trees.',
    origin: 'From Latin “lanterna”, and before that a Greek word for torch.',
  },
  WHISPER: {
    ipa: 'ˈwɪspər',
    kind: 'verb',
    definitions: ['To speak very softly, with breath and no voice.', 'To rustle, as leaves do in the wind.'],
    example: 'They whispered all through the film.',
    origin: 'From Old English “hwisprian”.',
  },
  ZEPHYR: {
    ipa: 'ˈzefər',
    definitions: ['A soft, warm wind.'],
    example: 'A zephyr turned the pages of her book.',
    origin: 'From Zephyros, the Greek god of the west wind.',
  },
  MARBLE: {
    ipa: 'ˈmɑːrbl',
    definitions: ['A hard stone with coloured veins that can be polished.', 'A small glass ball to play with.'],
    example: 'The marble rolled under the sofa and was never seen again.',
    origin: 'From Greek “marmaros”, shining stone.',
  },
  VELVET: {
    ipa: 'ˈvelvɪt',
    definitions: ['A cloth with a thick, soft pile on one side.'],
    example: 'The tiles lay on green velvet.',
    origin: 'From Old French “veluotte”, and before that Latin “villus”, a tuft of hair.',
  },
  OCTOPUS: {
    ipa: 'ˈɑːktəpəs',
    definitions: ['A clever sea animal with eight arms and three hearts.'],
    example: 'The octopus opened the jar from the inside.',
    origin: 'From Greek “oktōpous”, eight-footed.',
  },
  PUZZLE: {
    ipa: 'ˈpʌzl',
    definitions: ['A game or question that takes some thinking.'],
    example: 'She does the puzzle before she reads the news.',
    origin: 'Nobody knows. The word is one itself.',
  },
  COMET: {
    ipa: 'ˈkɑːmɪt',
    definitions: ['A ball of ice and dust that grows a bright tail near the sun.'],
    example: 'The comet will be back in seventy-six years.',
    origin: 'From Greek “komētēs”, long-haired.',
  },
  THIMBLE: {
    ipa: 'ˈθɪmbl',
    definitions: ['A small cap that guards the finger while sewing.'],
    example: 'A thimble of water is a lake to an ant.',
    origin: 'From Old English “thȳmel”, which comes from “thumb”.',
  },
  WALNUT: {
    ipa: 'ˈwɔːlnʌt',
    definitions: ['A nut with a wrinkled kernel and a shell in two halves.', 'The tree that it grows on, or its wood.'],
    example: 'The squirrel forgot where it had put the walnut.',
    origin: 'From Old English “walhhnutu”, foreign nut.',
  },
  ORCHARD: {
    ipa: 'ˈɔːrtʃərd',
    definitions: ['A piece of land where fruit trees grow.'],
    example: 'In May the whole orchard hums.',
    origin: 'From Old English “ortgeard”, garden yard.',
  },
  BREEZE: {
    ipa: 'briːz',
    definitions: ['A light wind.', 'Something that is easy to do.'],
    example: 'With a blank on the rack the end was a breeze.',
    origin: 'Probably from Spanish “briza”, a north-east wind.',
  },
  KETTLE: {
    ipa: 'ˈketl',
    definitions: ['A pot with a lid and a spout for boiling water.'],
    example: 'Put the kettle on, it’s my move.',
    origin: 'From Old Norse “ketill”.',
  },
  SAFFRON: {
    ipa: 'ˈsæfrən',
    definitions: ['A golden spice from the threads of a crocus.', 'The deep yellow of that spice.'],
    example: 'A pinch of saffron turned the rice to gold.',
    origin: 'From Arabic “zaʿfarān”.',
  },
  TROPHY: {
    ipa: 'ˈtroʊfi',
    definitions: ['A cup or other prize for whoever wins.'],
    example: 'The trophy now holds her pencils.',
    origin: 'From Greek “tropaion”, a monument where an enemy had turned to flee.',
  },
  VOYAGE: {
    ipa: 'ˈvɔɪɪdʒ',
    definitions: ['A long journey, most of all by sea or through space.'],
    example: 'On the voyage home they played word games.',
    origin: 'From Latin “viaticum”, food for the road.',
  },
  WALTZ: {
    ipa: 'wɔːlts',
    definitions: ['A dance for two in circles, to music that counts to three.'],
    example: 'They danced one last waltz in the kitchen.',
    origin: 'From German “walzen”, to turn.',
  },
  COBALT: {
    ipa: 'ˈkoʊbɔːlt',
    definitions: ['A hard, silvery metal.', 'The deep blue that is made with it.'],
    example: 'The door was painted in cobalt.',
    origin: 'From German “Kobold”, a goblin: miners blamed one for the worthless ore.',
  },
  DRIZZLE: {
    ipa: 'ˈdrɪzl',
    definitions: ['Light rain in very fine drops.'],
    example: 'A drizzle is the best excuse for another game.',
    origin: 'Probably from Old English “drēosan”, to fall.',
  },
  EMBER: {
    ipa: 'ˈembər',
    definitions: ['A piece of wood or coal that still glows when the fire has gone.'],
    example: 'They told stories until the last ember was dark.',
    origin: 'From Old English “ǣmerge”.',
  },
  FJORD: {
    ipa: 'fjɔːrd',
    definitions: ['A long, narrow arm of the sea between steep cliffs.'],
    example: 'The ferry turned into the fjord at dawn.',
    origin: 'From Norwegian, and before that Old Norse “fjǫrthr”.',
  },
  MEADOW: {
    ipa: 'ˈmedoʊ',
    definitions: ['A field of grass and wild flowers.'],
    example: 'Half the meadow was poppies.',
    origin: 'From Old English “mǣdwe”.',
  },
  PICNIC: {
    ipa: 'ˈpɪknɪk',
    definitions: ['A meal that is eaten out of doors, often on a blanket.'],
    example: 'The ants had a wonderful picnic.',
    origin: 'From French “pique-nique”.',
  },
  GALAXY: {
    ipa: 'ˈɡæləksi',
    definitions: ['A great family of stars, held together by their own weight.'],
    example: 'Our galaxy looks like spilled milk.',
    origin: 'From Greek “galaxias”, milky.',
  },
  PILLOW: {
    ipa: 'ˈpɪloʊ',
    definitions: ['A soft cushion for the head.'],
    example: 'He keeps a dictionary under his pillow.',
    origin: 'From Old English “pyle”, and before that Latin “pulvinus”, a cushion.',
  },
  LEMON: {
    ipa: 'ˈlemən',
    definitions: ['A sour yellow fruit.', 'The pale yellow of its skin.'],
    example: 'When life gives you a lemon, look for a melon.',
    origin: 'From Arabic “līmūn”.',
  },
};
