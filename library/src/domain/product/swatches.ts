import type { ProductVariant } from './detail';

const PICTURE = 2;

/** The colour of a product, or of one of its shades. */
export function colourOf({ attributes }: Pick<ProductVariant, 'attributes'>) {
  const { value, swatch, type } = attributes.find(({ key }) => key === 'color') ?? {};
  return {
    name: value,
    /** A CSS colour. */
    fill: swatch?.includes('#') ? swatch : undefined,
    /** The URL of a picture, for products with several colours. */
    picture: type === PICTURE ? swatch : undefined,
    isShown: !!swatch,
  };
}
