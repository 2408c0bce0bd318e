import type { Person } from '../people';

const firstNames = (
  'Abena Ada Aino Alba Aldo Anouk Arjun Astrid Basma Bruno Carla Cem Dana Davi Edda Elio Enzo Farah Femke Gael Hedda ' +
  'Hiro Ida Ilse Ivo Jada Joana Kaito Karim Kira Lars Lea Lia Livia Mads Maeve Malik Mina Nadia Nico Noa Odile Olan ' +
  'Paula Pepe Quim Rafa Reza Rika Saga Selma Tove Uma Vera Wim Yara Zeno'
).split(' ');
const lastNames =
  'Abreu Bakker Costa Dahl Endo Fabre Grau Haas Ito Jansen Kaya Lund Moreau Nunes Okoye Pinto Quist Rossi Sousa Tan'.split(
    ' ',
  );

const kFirstId = 2001;
const kCount = 1400;

/** They fill the clubs, and play whenever somebody asks. Everybody else hardly ever meets them. */
export const clubFolk: readonly Person[] = Array.from({ length: kCount }, (_, index) => {
  const round = Math.floor(index / firstNames.length);
  const firstName = firstNames[index % firstNames.length]!;
  const lastName = lastNames[(index + round) % lastNames.length]!;
  return {
    id: kFirstId + index,
    name: `${firstName}.${lastName}`.toLowerCase(),
    firstName,
    lastName,
    level: 1 + ((index * 7) % 40),
    since: `${2017 + (index % 8)}-0${1 + (index % 9)}-12`,
    // One in ten is here.
    ...(index % 10 === 1 && { away: 0 }),
  };
});

export const isClubFolk = (id: number): boolean => id >= kFirstId && id < kFirstId + kCount;

/** Two of The Ink Club: Maya has blocked one, and the other has blocked her. */
export const [blockedByMaya, blockerOfMaya] = [clubFolk[2]!, clubFolk[3]!];
