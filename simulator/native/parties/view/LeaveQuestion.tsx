import { SheetFrame } from '../../gameboard/view/SheetFrame';
import type { PartyText } from '../texts';
import { usePageFrame } from './pageParts';

type LeaveQuestionProps = { readonly partyText: PartyText; readonly leave: () => void; readonly stay: () => void };

export function LeaveQuestion({ partyText, leave, stay }: LeaveQuestionProps) {
  const { ref, style } = usePageFrame();
  return (
    <div className="gameboard party asking" ref={ref} style={style}>
      <SheetFrame title={partyText('leaveQuestion')} close={stay}>
        <p>{partyText('leaveHint')}</p>
        <div className="choices">
          <button className="piece pale" onClick={stay}>
            {partyText('stay')}
          </button>
          <button className="piece red" onClick={leave}>
            {partyText('leave')}
          </button>
        </div>
      </SheetFrame>
    </div>
  );
}
