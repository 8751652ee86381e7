/** Spread onto a view, makes it findable by tests. What a screen reader says stays the visible text. */
export const testIdProps = (id: string) => ({ testID: id });
