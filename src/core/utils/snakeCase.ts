const word = /[A-Z]+(?![a-z])|[A-Z]?[a-z]+|\d+/g;

/** A name as analytics know it: `AfterTurnUX2` is `after_turn_ux_2`. */
export const snakeCase = (name: string): string => (name.match(word) ?? []).join('_').toLowerCase();
