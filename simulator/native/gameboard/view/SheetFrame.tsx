import { useEffect, type ReactNode } from 'react';
import { onNativeBack } from '../../../react-native/BackHandler';
import { useFocusHere } from './useFocusHere';

type SheetFrameProps = { readonly title: string; readonly close: () => void; readonly children: ReactNode };

/** Dialogs and other screens of the script may lie over the question. */
const isOnTop = () => !!document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.closest('.gameboard .veil');

/** A question that rises from below. A press beside it closes it, and so does the back button. */
export function SheetFrame({ title, close, children }: SheetFrameProps) {
  const sheet = useFocusHere();
  useEffect(() =>
    onNativeBack(() => {
      const isAsked = isOnTop();
      if (isAsked) close();
      return isAsked;
    }),
  );
  return (
    <div className="veil" onClick={event => event.target === event.currentTarget && close()}>
      <section className="sheet" role="dialog" aria-modal aria-label={title} tabIndex={-1} ref={sheet}>
        <h2>{title}</h2>
        {children}
      </section>
      <div className="rising" />
    </div>
  );
}
