/** Who lives in the simulated world. Without a first name they are known by their username alone. */
export type Person = {
  readonly id: number;
  /** The username. */
  readonly name: string;
  /** The username, unless something else is said. */
  readonly firstName?: string;
  readonly lastName?: string;
  /** Names their address and, unless they have none, their picture. */
  readonly handle?: string;
  readonly hasPicture?: boolean;
  readonly hasAccount?: boolean;
  readonly level: number;
  readonly since: string;
  /** Days since they joined, where that is news. */
  readonly joined?: number;
  readonly returned?: number;
  /** Days since they were last here, or 0 for players who are here now; without it a few hours. */
  readonly away?: number;
  /** What they play in besides English. */
  readonly plays?: 'de' | 'es' | 'fr' | 'it' | 'pt';
};

/** The player on the first device. Most of what the world begins with is hers. */
export const kMaya = 101;

/** The first ten players own coins, tile sets and achievements when the world begins; all others begin with nothing. */
export const hasPast = (playerId: number): boolean => playerId <= 110;

type More = Omit<Person, 'id' | 'name' | 'level' | 'since'>;

const person = (id: number, name: string, level: number, since: string, more: More): Person => ({
  id,
  name,
  level,
  since,
  ...more,
});

/** Maya has met them lately, and nobody else has. */
export const friendsOfMaya: readonly Person[] = [
  person(131, 'elodie_m', 25, '2021-05-05', { firstName: 'Élodie', lastName: 'Marchand', away: 0, plays: 'fr' }),
  person(132, '4tune', 23, '2019-07-21', { firstName: '', away: 0, plays: 'de' }),
  person(133, 'bo_ahead', 9, '2024-01-13', { firstName: ' Bo', lastName: 'Ek', away: 3 }),
  person(134, 'ravi_r', 25, '2018-03-30', { firstName: 'Ravi', lastName: 'Rao', away: 1, returned: 1 }),
  person(135, 'nora.w', 25, '2020-09-02', { firstName: 'Nora', lastName: 'Wolf', away: 20, plays: 'de' }),
  person(136, 'emil_k', 25, '2019-10-10', { firstName: 'Emil', lastName: 'Krause', handle: 'emil', away: 40 }),
  person(137, 'rosag', 25, '2017-12-12', { firstName: 'Rosa', lastName: 'García', away: 400, plays: 'es' }),
  person(138, 'signe.holt', 60, '2018-06-06', { firstName: 'Signe', lastName: 'Holt', handle: 'signe', away: 40 }),
];

const kFirstNames =
  'Ada Ben Cleo Dan Eva Finn Gina Hal Ida Joe Kim Lars Mia Ned Ola Pia Quin Rob Sam Tess Uma Vic Will Xena Yan Zack';
const kLastNames = 'Abel Brook Cole Dale East Ford Gray Hill Irwin Jones Kent Lane';

/** More friends of hers, for lists that must be quick. */
export const crowd: readonly Person[] = kLastNames
  .split(' ')
  .flatMap((lastName, row) =>
    kFirstNames.split(' ').map((firstName, column) => {
      const id = 1001 + row * 26 + column;
      const name = `${firstName}${lastName}`.toLowerCase();
      return person(id, name, 1 + (id % 40), '2020-02-02', { firstName, lastName, away: id % 30 });
    }),
  )
  .slice(0, 300);

export const people: readonly Person[] = [
  person(kMaya, 'Maya', 24, '2019-03-04', { handle: 'maya' }),
  person(102, 'Greta', 31, '2018-11-20', { handle: 'greta' }),
  person(103, 'Leo', 7, '2025-06-01', { handle: 'leo' }),
  person(104, 'Amina', 18, '2021-01-15', { handle: 'amina' }),
  person(105, 'Tomás', 12, '2023-09-08', { handle: 'tomas' }),
  person(106, 'Inês', 15, '2022-05-30', { handle: 'ines' }),
  person(107, 'Suki', 40, '2017-02-11', { handle: 'suki' }),
  // The game server keeps these out.
  person(108, 'Anton', 9, '2024-07-19', { handle: 'anton' }),
  person(109, 'Elif', 11, '2023-04-02', { handle: 'elif' }),
  person(110, 'Pierre', 16, '2022-12-24', { handle: 'pierre' }),
  person(111, 'Kofi', 1, '', { handle: 'kofi', joined: 5 }),

  person(112, 'Chiaretta', 14, '2022-02-02', { firstName: 'Chiara', lastName: 'Moretti', handle: 'chiara' }),
  person(113, 'DavidK', 28, '2018-05-09', { firstName: 'David', lastName: 'Katz', handle: 'david' }),
  person(114, 'emeka.o', 19, '2021-10-21', { firstName: 'Emeka', lastName: 'Okafor', handle: 'emeka' }),
  person(115, 'JonasSpielt', 6, '2025-01-30', { firstName: 'Jonas', lastName: 'Weber', handle: 'jonas' }),
  person(116, 'bea_l', 22, '2020-08-17', { firstName: 'Bea', lastName: 'Lindqvist', handle: 'bea' }),
  person(117, 'marta77', 11, '2023-03-27', { firstName: 'Marta', lastName: 'Nowak', handle: 'marta' }),
  person(118, 'Yannick', 8, '2024-11-05', { lastName: 'Dubois', handle: 'yannick', hasPicture: false }),
  person(119, 'priya.s', 17, '2021-06-18', { firstName: 'Priya', lastName: 'Sharma' }),
  person(120, 'annie_marie', 25, '2019-12-01', { firstName: 'Ann Marie', lastName: 'Smith' }),
  person(121, 'sørenh', 13, '2022-09-09', { firstName: 'Søren', lastName: 'Holm' }),
  person(122, 'LuciaFG', 21, '2020-04-23', { firstName: 'Lucía', lastName: 'Fernández García' }),
  person(123, 'aisha_b', 10, '2023-07-07', { firstName: 'Aisha', lastName: 'Bello' }),
  person(124, 'zoetje', 5, '2025-03-16', { firstName: 'Zoë', lastName: 'van Dijk' }),
  // Back after a lapse.
  person(125, 'Mateo', 29, '2017-06-30', { lastName: 'Silva', handle: 'mateo', hasPicture: false, returned: 2 }),
  person(126, 'wordowl', 37, '2016-10-10', { firstName: '' }),
  person(127, 'quietquill', 20, '2020-01-28', { firstName: '' }),
  person(128, 'TripleWordScoreCollector', 44, '2016-02-29', { firstName: '' }),
  // Players of old, whom the network of accounts does not know.
  person(129, 'lexi1999', 3, '2016-05-12', { firstName: '', hasAccount: false }),
  person(130, 'Olga', 4, '2016-08-03', { hasAccount: false, away: 60 }),
  ...friendsOfMaya,
];

/** One or more of each kind; the app's configuration says which is which. */
export const bots: readonly Person[] = [
  person(11, 'Sage', 20, '2016-01-01', {}),
  person(12, 'Otto', 20, '2016-01-01', {}),
  person(13, 'Pip', 5, '2016-01-01', { handle: 'pip' }),
  person(14, 'Dora', 15, '2016-01-01', { handle: 'dora' }),
  person(15, 'Rex', 30, '2016-01-01', { handle: 'rex' }),
  person(16, 'Ivy', 12, '2016-01-01', { handle: 'ivy' }),
  person(17, 'Gus', 18, '2016-01-01', { handle: 'gus' }),
  person(18, 'Nell', 9, '2016-01-01', {}),
  person(19, 'Lady Lexicon', 50, '2016-01-01', { handle: 'lexicon' }),
  person(20, 'Captain Quill', 48, '2016-01-01', { handle: 'quill' }),
  person(21, 'Fay', 22, '2016-01-01', { handle: 'fay' }),
  person(22, 'Mo', 7, '2016-01-01', { handle: 'mo' }),
  person(23, 'Zoe', 26, '2016-01-01', { handle: 'zoe' }),
];

/** Players whom nobody has met yet. The game server suggests them as opponents, and they play when somebody asks. */
export const strangers: readonly Person[] = [
  person(501, 'nils_b', 23, '2020-02-11', { firstName: 'Nils', lastName: 'Berg', handle: 'nils' }),
  person(502, 'carmen.r', 17, '2021-04-19', { firstName: 'Carmen', lastName: 'Ruiz', handle: 'carmen' }),
  person(503, 'theo_m', 9, '2024-02-08', { firstName: 'Théo', lastName: 'Martin', handle: 'theo' }),
  person(504, 'derya.words', 28, '2019-05-25', { firstName: 'Derya', lastName: 'Demir', handle: 'ayse' }),
  person(505, 'lucab', 14, '2022-10-02', { firstName: 'Luca', lastName: 'Bianchi', handle: 'luca' }),
  person(506, 'sofialetras', 6, '2025-02-14', { firstName: 'Sofia', lastName: 'Almeida', handle: 'sofia' }),
  person(507, 'kwame_b', 33, '2018-01-09', { firstName: 'Kwame', lastName: 'Boateng', handle: 'kwame' }),
  person(508, 'ingrids', 19, '2021-08-30', { firstName: 'Ingrid', lastName: 'Solberg', handle: 'ingrid' }),
  person(509, 'mikav', 11, '2023-11-17', { firstName: 'Mika', lastName: 'Virtanen', handle: 'mika' }),
  person(510, 'rania.h', 25, '2019-09-12', { firstName: 'Rania', lastName: 'Haddad', handle: 'rania' }),
  person(511, 'pavel77', 8, '2024-06-21', { firstName: 'Pavel', lastName: 'Novák', handle: 'pavel' }),
  person(512, 'yukimori', 36, '2017-07-07', { firstName: 'Yuki', lastName: 'Mori', handle: 'yuki' }),
  person(513, 'diegopaz', 12, '2023-01-05', { firstName: 'Diego', lastName: 'Paz', handle: 'diego' }),
  person(514, 'freyah', 21, '2020-10-28', { firstName: 'Freya', lastName: 'Hansen', handle: 'freya' }),
  person(515, 'omars', 16, '2022-03-13', { firstName: 'Omar', lastName: 'Saleh', handle: 'omar' }),
  person(516, 'camille_rx', 5, '2025-07-22', { firstName: 'Camille', lastName: 'Roux', handle: 'camille' }),
  person(517, 'rajplays', 30, '2018-08-16', { firstName: 'Raj', lastName: 'Patel', handle: 'raj' }),
  person(518, 'elenac', 13, '2022-12-06', { firstName: 'Elena', lastName: 'Conti', handle: 'elena' }),
  person(519, 'hugosilva', 7, '2024-09-29', { firstName: 'Hugo', lastName: 'Silva', handle: 'hugo' }),
  person(520, 'marenv', 27, '2019-03-31', { firstName: 'Maren', lastName: 'Voss', handle: 'maren' }),
  person(521, 'tariq.a', 10, '2023-05-18', { firstName: 'Tariq', lastName: 'Aziz', handle: 'tariq' }),
  person(522, 'lottew', 18, '2021-02-24', { firstName: 'Lotte', lastName: 'de Wit', handle: 'lotte' }),
];
