/** A reducer that puts the payload into one field: `.addCase(addMarketList, put('marketList'))`. */
export const putInto =
  <Slice>() =>
  <Field extends keyof Slice>(field: Field) =>
  (slice: Slice, { payload }: { payload: Slice[Field] }) => {
    slice[field] = payload;
  };
