import { useRef } from 'react';
import type { View } from 'react-native';
import type { FavouriteRow } from '../../domain/favourites/products';
import { t } from '../../i18n';
import { announce, focusFirstIn, hasKeyboardFocus } from '../../platform/accessibility';
import { discardFavourites } from '../../services/favourites/change';

/** Removes favourites. If a removed row has the keyboard focus, the focus moves to the row that takes its place. */
export function useRemoval(rows: FavouriteRow[]) {
  const views = useRef<Partial<Record<string, View | null>>>({});

  function discard({ sku, skus }: FavouriteRow) {
    if (hasKeyboardFocus(views.current[sku])) {
      const place = rows.findIndex((row) => row.sku === sku);
      const others = [...rows.slice(place + 1), ...rows.slice(0, place).reverse()];
      focusFirstIn(others.map((row) => views.current[row.sku]).find(Boolean));
    }
    return discardFavourites(skus, 'Favourite Page');
  }

  return {
    discard,
    remove(row: FavouriteRow) {
      announce(t('favourite_removed'));
      void discard(row);
    },
    viewOf:
      ({ sku }: FavouriteRow) =>
      (view: View | null) => {
        views.current[sku] = view;
      },
  };
}
