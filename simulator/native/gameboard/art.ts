const files = import.meta.glob<string>('./art/*.svg', { eager: true, query: '?url', import: 'default' });

/** The address of a picture in `art/`. */
export const art = (name: string): string => files[`./art/${name}.svg`] ?? '';
