import type { PartyText } from '../texts';
import { usePageFrame } from './pageParts';

type LeaveQuestionProps = { readonly partyText: PartyText; readonly leave: () => void; readonly stay: () => void };

export function LeaveQuestion({ partyText, leave, stay }: LeaveQuestionProps) {
  const { ref, style } = usePageFrame();
  return (
    <div className="gameboard party asking" ref={ref} style={style}>
      <div className="veil" onClick={event => event.target === event.currentTarget && stay()}>
        <section className="sheet" role="dialog" aria-label={partyText('leaveQuestion')}>
          <h2>{partyText('leaveQuestion')}</h2>
          <p>{partyText('leaveHint')}</p>
          <div className="choices">
            <button className="piece pale" onClick={stay}>
              {partyText('stay')}
            </button>
            <button className="piece red" onClick={leave}>
              {partyText('leave')}
            </button>
          </div>
        </section>
      </div>
    </div>
  );
}
