import { valueOf, type Language } from '../../../rules/letters';

/** What is written on a tile: a blank shows its letter and no number. */
export const faceOf = (tile: string, language: Language) => ({
  letter: tile === '?' ? '' : tile.toUpperCase(),
  points: String(valueOf(tile, language) || ''),
});

type TileProps = { readonly tile: string; readonly language: Language; readonly kind?: 'gold' | 'mine' };

/** A small tile in a row of text. */
export function Tile({ tile, language, kind }: TileProps) {
  const { letter, points } = faceOf(tile, language);
  return (
    <span className={`tile ${kind ?? ''}`}>
      {letter}
      <sub>{points}</sub>
    </span>
  );
}

export const Word = ({ word, language, kind, points }: Omit<TileProps, 'tile'> & { word: string; points?: number }) => (
  <span className="word" role="img" aria-label={[word.toUpperCase(), points].join(' ').trim()}>
    {word.split('').map((tile, index) => (
      <Tile key={index} tile={tile} language={language} kind={kind} />
    ))}
    {points !== undefined && <span className="points">{points}</span>}
  </span>
);
