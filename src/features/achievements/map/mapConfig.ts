/** The measures of the map of levels, in points at its full width. */
export const mapConfig = {
  BACKGROUND_ROW_HEIGHT: 333,
  /** The height of one book, and of its piece of the road. */
  CELL_HEIGHT: 244,
  GENRE_BANNER_HEIGHT: 53,
  GENRE_BODY_HEIGHT: 1220,
  GENRE_FOOTER_HEIGHT: 300,
  GENRE_HEADER_HEIGHT: 300,
  GENRE_TOTAL_HEIGHT: 1820,
  MAX_MAP_WIDTH: 414,
  /** How far the ground lags behind while a stretch passes. */
  PARALLAX_BACKGROUND: 170,
} as const;
