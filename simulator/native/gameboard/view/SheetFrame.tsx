import type { ReactNode } from 'react';

type SheetFrameProps = { readonly title: string; readonly close: () => void; readonly children: ReactNode };

/** A question that rises from below. A press beside it closes it. */
export const SheetFrame = ({ title, close, children }: SheetFrameProps) => (
  <div className="veil" onClick={event => event.target === event.currentTarget && close()}>
    <section className="sheet" role="dialog" aria-label={title}>
      <h2>{title}</h2>
      {children}
    </section>
    <div className="rising" />
  </div>
);
