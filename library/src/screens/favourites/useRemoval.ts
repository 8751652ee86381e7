import { useRef } from 'react';
import type { View } from 'react-native';
import type { FavouriteRow } from '../../domain/favourites/products';
import { t } from '../../i18n';
import { announce, focusFirstIn } from '../../platform/accessibility';
import { discardFavourite } from '../../services/favourites/change';

/** Removes a favourite from the page. The keyboard focus moves to the row that takes its place. */
export function useRemoval(rows: FavouriteRow[]) {
  const views = useRef<Partial<Record<string, View | null>>>({});

  function remove(row: FavouriteRow) {
    const place = rows.indexOf(row);
    const next = rows[place + 1] ?? rows[place - 1];
    if (next) focusFirstIn(views.current[next.sku]);
    announce(t('favourite_removed'));
    void discardFavourite(row.sku, 'Favourite Page');
  }

  return {
    remove,
    viewOf:
      ({ sku }: FavouriteRow) =>
      (view: View | null) => {
        views.current[sku] = view;
      },
  };
}
