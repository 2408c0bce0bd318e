/** A move that the server has accepted. */
type MoveCreateEvent = { readonly move?: object };
type MoveHandler = (event: MoveCreateEvent) => unknown;

/** Until the games bring theirs, every move counts. */
let filter = (handler: MoveHandler): MoveHandler => handler;

/** The games tell which moves are the player's own, in games against people: `MoveUtils.filterGameMoveCreateEvent`. */
export const registerGameMoveFilter = (gameMoveFilter: typeof filter): void => {
  filter = gameMoveFilter;
};

export const filterGameMoveCreateEvent = (handler: MoveHandler): MoveHandler => filter(handler);
