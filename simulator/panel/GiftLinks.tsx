/*
 * Draws a button for each sample gift, which opens a link with the gift's id on the device.
 */
import { Piece } from './controls';
import type { PanelDevice } from './PanelDevice';

const links = {
  'A gift': 'gift_ottos_birthday',
  'Used up': 'gift_first_hundred',
  Ended: 'gift_last_winter',
};

/**
 * The id goes into the address as it is, so it must need no escaping.
 */
const linkTo = (gift: string) =>
  `https://www.lorimo.example/?qv_action=navigate&qv_screen=incentivized_deep_link&qv_grant_id=${gift}&qv_phylum=newsletter`;

/** Links from a newsletter. */
export const GiftLinks = ({ device }: { device: PanelDevice }) => (
  <div className="row">
    <span className="row-name">Gift links</span>
    {Object.entries(links).map(([title, gift]) => (
      <Piece key={gift} onClick={() => device.openLink(linkTo(gift))}>
        {title}
      </Piece>
    ))}
  </div>
);
