/** Whether this is the account id of a player. */
export const isValidPlid = (id: number | null | undefined): id is number => id != null && id > 0;
