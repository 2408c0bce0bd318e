import { useMemo } from 'react';
import type { Language } from '../../../rules/letters';
import { raise } from '../../RNAppBridge';
import { art } from '../../gameboard/art';
import type { BoardText } from '../../gameboard/texts';
import { Avatar } from '../../gameboard/view/Seats';
import { lengthsOf } from '../../gameboard/view/useBoardView';
import { useFrame } from '../../gameboard/view/useFrame';
import type { PartyMatch, TeamPlayer } from '../PartyMatch';
import type { PartyText } from '../texts';

export type PageProps = {
  readonly partyMatch: PartyMatch;
  readonly partyText: PartyText;
  /** The board's own. */
  readonly text: BoardText;
  readonly uiLanguage: Language;
  readonly leave: () => void;
};

/** A page that leaves the system's bars free. */
export function usePageFrame() {
  const [ref, frame] = useFrame();
  return { ref, style: useMemo(() => lengthsOf(frame), [frame]) };
}

export const BackButton = ({ text, leave }: Pick<PageProps, 'text' | 'leave'>) => (
  <button className="back" onClick={leave} aria-label={text('back')}>
    <img src={art('icon_back')} alt="" />
  </button>
);

export const TeamAvatar = ({ player }: { player: TeamPlayer }) => (
  <Avatar face={{ id: player.id, name: player.name, picture: player.image || undefined }} />
);

export const showCard = ({ id }: TeamPlayer): void => raise('PartyShowProfileCards', id);
