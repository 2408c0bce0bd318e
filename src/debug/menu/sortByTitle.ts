interface Sortable {
  readonly title?: string | undefined;
  readonly priority?: number | undefined;
}

const priorityOf = ({ priority }: Sortable): number =>
  priority === undefined || Number.isNaN(priority) ? -Infinity : priority;

const comesBefore = (a: Sortable, b: Sortable): boolean => {
  if (priorityOf(a) !== priorityOf(b)) return priorityOf(a) > priorityOf(b);
  return a.title !== undefined && b.title !== undefined && a.title < b.title;
};

/**
 * Orders a list in place: those with a priority first, the highest before all, then by title. Without a title an entry
 * equals every other and stays where it was put, which is no order that a library's sort could rely on.
 */
export function sortByTitle<Entry extends Sortable>(entries: Entry[]): Entry[] {
  for (let next = 1; next < entries.length; next += 1) {
    const entry = entries[next]!;
    let place = next;
    for (; place > 0 && comesBefore(entry, entries[place - 1]!); place -= 1) entries[place] = entries[place - 1]!;
    entries[place] = entry;
  }
  return entries;
}
