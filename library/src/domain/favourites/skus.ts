/** The SKU by which a guest's favourite is stored. SKUs that contain "QZ" are shortened. */
export const shortSku = (sku: string) => (sku.includes('QZ') ? sku.slice(2, 12) : sku);

/** Whether a stored favourite is the product with this SKU: each of them may have the short form. */
export const isSameSku = (one: string, other: string) =>
  one === other || shortSku(one) === other || one === shortSku(other);
