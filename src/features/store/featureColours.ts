/** The store's stamps and ribbons where the server names no colour. */
export const StoreTagsColors = { stampColor: '#7635AB', badge: '#24703A', banner: '#CF3F79' } as const;
