import { useEffect, useState, useSyncExternalStore } from 'react';
import { languageNamed } from '../../../rules/letters';
import { onNativeBack } from '../../../react-native/BackHandler';
import { openDialog } from '../../gameboard/script';
import { textIn } from '../../gameboard/texts';
import type { PartyMatch } from '../PartyMatch';
import { partyTextIn } from '../texts';
import { EndPage } from './EndPage';
import { LeaveQuestion } from './LeaveQuestion';
import { Lobby } from './Lobby';
import { PartyBoard } from './PartyBoard';
import './party.css';

/** The script asks in its own words, as more than the match is lost. */
async function askToLeaveQuickPlay(partyMatch: PartyMatch): Promise<void> {
  const answer = await openDialog('QuickPlayEventsResignDialog', {});
  if (answer === 'true' && partyMatch.page === 'board') partyMatch.close();
}

const pages = { lobby: Lobby, board: PartyBoard, end: EndPage };

/** The screen for matches between teams. */
export default function PartyView({ partyMatch, language }: { partyMatch: PartyMatch; language: string }) {
  // The page may change with the board, too.
  const page = useSyncExternalStore(partyMatch.subscribe, () => partyMatch.page);
  useSyncExternalStore(partyMatch.subscribe, () => partyMatch.now);
  useSyncExternalStore(partyMatch.subscribe, () => partyMatch.isAwaitingRematch);
  const [isLeaving, setLeaving] = useState(false);
  // Leaving a running match gives the place away.
  const ask = partyMatch.isQuickPlay ? () => void askToLeaveQuickPlay(partyMatch) : () => setLeaving(true);
  const leave = page === 'board' ? ask : partyMatch.close;
  useEffect(() =>
    onNativeBack(() => {
      const top = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
      // A question takes the press by itself.
      const isOnTop = !!top?.closest('.party') && !top.closest('.veil');
      if (isOnTop) leave();
      return isOnTop;
    }),
  );
  useEffect(() => () => setLeaving(false), [page]);
  const uiLanguage = languageNamed(language);
  const partyText = partyTextIn(uiLanguage);
  const Page = pages[page];
  return (
    <>
      <Page {...{ partyMatch, partyText, leave }} text={textIn(uiLanguage)} uiLanguage={uiLanguage} />
      {isLeaving && <LeaveQuestion {...{ partyText }} leave={partyMatch.close} stay={() => setLeaving(false)} />}
    </>
  );
}
