import { expect, it } from 'vitest';
import { DebugMenuItemModel } from './DebugMenuItemModel';
import { menuRows, openSectionOf } from './menuRows';

const section = (title: string, cells: readonly string[]) => {
  const item = new DebugMenuItemModel(title);
  for (const cell of cells) item.addCellModel({ title: cell });
  return item;
};
const games = section('Games', ['Resign all', 'Create a game']);
const errors = section('Errors', ['Throw Unhandled Error', 'Log a game error']);

/** The menu from top to bottom: headings as they are, open sections with a `+`, cells with a `-`. */
const rows = (query: string, open: readonly string[] = [], recent: readonly DebugMenuItemModel[] = []) =>
  menuRows({ recent, sections: [errors, games], openKeys: new Set(open), query }).map(row => {
    if (row.kind === 'heading') return `# ${row.title}`;
    return row.kind === 'cell' ? `- ${row.cell.title}` : `${row.isOpen ? '+ ' : ''}${row.item.title}`;
  });

it('offers what was used lately first; each place opens by itself', () => {
  expect(rows('')).toEqual(['# All sections', 'Errors', 'Games']);
  expect(rows('', ['Recently used/Games'], [games])).toEqual([
    '# Recently used',
    '+ Games',
    '- Create a game',
    '- Resign all',
    '# All sections',
    'Errors',
    'Games',
  ]);
});

it('finds sections by their titles and by those of their cells', () => {
  expect(rows('game')).toEqual(['+ Errors', '- Log a game error', '+ Games', '- Create a game']);
  expect(rows('game', ['Found/Games']).slice(2)).toEqual(['+ Games', '- Create a game', '- Resign all']);
  expect(rows(' ERROR  unhandled ')).toEqual(['+ Errors', '- Throw Unhandled Error']);
  expect(rows('errors')).toEqual(['Errors']);
  expect(rows('no such thing')).toEqual([]);
});

it('knows which open section passes by', () => {
  const all = menuRows({
    recent: [],
    sections: [errors, games],
    openKeys: new Set(['All sections/Errors']),
    query: '',
  });
  // The heading, the section, its two cells, and the next section.
  expect(all.map(row => openSectionOf(row, all)?.item.title)).toEqual([
    undefined,
    'Errors',
    'Errors',
    'Errors',
    undefined,
  ]);
  expect(openSectionOf(undefined, all)).toBeUndefined();
});
