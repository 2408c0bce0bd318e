/** The clubs' store. The colours of a league are the makers' to choose: these are for what lies on them. */
export const StoreColors = {
  capsule: '#0A042C8C',
  /** Behind a thing. */
  place: '#FFFFFFB8',
  /** On a league's band, whose pictures are the app's own. */
  bandInk: { bronze: '#4A2414', silver: '#2C3A55', gold: '#4A2A1E', platinum: '#123F4C' } as Readonly<
    Record<string, string>
  >,
  pill: '#4E2C87',
  line: '#D3C6EA',
  closed: '#6F6781',
  open: '#6A3FB0',
  yours: '#1E6B30',
  flatPrice: '#EBE5F3',
  /** Where a player's seat is shown as it stands on the board. */
  seats: ['#5A4BB0', '#43368F'],
  seat: ['#FFF3D2', '#FFE2A0'],
  seatBack: '#E0A03A',
} as const;
