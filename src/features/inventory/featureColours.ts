/** The inventory's cells. */
export const InventoryColors = { equipped: '#DDEFDD', equippedText: '#226C34' } as const;
