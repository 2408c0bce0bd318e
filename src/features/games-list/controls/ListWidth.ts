import { createContext } from 'react';

/** The width of a column of home, where it has two. In points. */
export const ListWidthContext = createContext<number | undefined>(undefined);
