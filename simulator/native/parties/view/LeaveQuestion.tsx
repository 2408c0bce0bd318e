import type { PartyText } from '../texts';

type LeaveQuestionProps = { readonly partyText: PartyText; readonly leave: () => void; readonly stay: () => void };

export const LeaveQuestion = ({ partyText, leave, stay }: LeaveQuestionProps) => (
  <div className="gameboard party asking">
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
