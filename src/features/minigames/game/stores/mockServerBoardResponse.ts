/** A board for developers, who need no server then. */
export const mockServerBoardResponse = () => ({
  id: 'CHALLENGE:1604:0:16:dX7ze',
  version: '1.0',
  play_expiration: 1655414738,
  config: {
    board_width: 10,
    board_height: 10,
    fuse_length: 5,
    number_of_words: 5,
    end_timestamp: 1654479840,
    words: ['ICE', 'FIRE', 'SNOW', 'COLD', 'HOT', 'PARTY', 'FREEZE'],
  },
  words: {
    EARN: [5, 15, 25, 35],
    EEL: [33, 43, 53],
    FREEZE: [3, 4, 5, 6, 7, 8],
    HAS: [55, 66, 77],
    HOT: [55, 56, 57],
    ICE: [31, 32, 33],
    RAIL: [25, 26, 27, 28],
    RAN: [13, 24, 35],
  },
  sparks: [30, 44, 1, 9, 70],
  moves: [{ p: 5 }],
  state: { completed: false, damage: 0, words_found: 0 },
});
