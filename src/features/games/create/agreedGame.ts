let agreedGameId: number | undefined;

/** The player has accepted the game before its board opens, which need not ask again. */
export function agreeToPlay(gameId: number): void {
  agreedGameId = gameId;
}

export const hasAgreedToPlay = (gameId: number | undefined): boolean => gameId !== undefined && gameId === agreedGameId;
