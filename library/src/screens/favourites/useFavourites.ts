import { useEffect, useState } from 'react';
import { rowsOf, type KnownProducts } from '../../domain/favourites/products';
import { useFocusEffect } from '../../navigation';
import { fetchFavouriteProducts } from '../../services/favourites/products';
import { reloadWishlist } from '../../services/favourites/wishlist';
import { getFavouriteChanges, getFavouriteList } from '../../state/favourites';
import { useAppSelector } from '../../state/hooks';
import { isGuestUser } from '../../state/login';

/** The most products in one request. */
const AT_ONCE = 10;
const groupStart = (row: number) => row - (row % AT_ONCE);

/** The SKUs of the favourites, the newest first. Those from the wishlist have no dates, but are already in this order. */
function useSkus() {
  const favourites = useAppSelector(getFavouriteList);
  const changes = useAppSelector(getFavouriteChanges);
  return [...favourites]
    .sort((one, other) => (other.date ?? 0) - (one.date ?? 0))
    .map(({ sku }) => sku)
    .filter((sku) => changes[sku] !== false);
}

/**
 * The favourites with their products, which load in groups as the shopper scrolls. Each visit reloads the wishlist and
 * the products near the visible rows. The current rows stay until the new data has loaded.
 */
export function useFavourites() {
  const skus = useSkus();
  const [visit, setVisit] = useState(0);
  const [wishlist, setWishlist] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [known, setKnown] = useState<KnownProducts>({});
  /** The SKUs whose products have loaded in this visit. */
  const [freshSkus, setFreshSkus] = useState<ReadonlySet<string>>(new Set());
  /** The range of rows whose products are needed. The row `end` is not part of it. */
  const [start, setStart] = useState(0);
  const [end, setEnd] = useState(AT_ONCE);
  const [hasFailed, setFailed] = useState(false);

  function load() {
    setVisit((visits) => visits + 1);
    setWishlist(isGuestUser() ? 'loaded' : 'loading');
    setFreshSkus(new Set());
    setFailed(false);
  }
  useFocusEffect(load);

  useEffect(() => {
    if (!visit || isGuestUser()) return;
    let isAwaited = true;
    reloadWishlist({ quiet: false }).then(
      () => isAwaited && setWishlist('loaded'),
      () => isAwaited && setWishlist('failed'),
    );
    return () => {
      isAwaited = false;
    };
  }, [visit]);

  const rows = rowsOf(skus, known);
  // Shades of one product share a row, so more products are requested until there are enough rows. A new favourite has no
  // row yet, and stands before those of earlier visits.
  const lastNeeded = rows.length < end ? skus.length : skus.indexOf(rows[end - 1].skus[0]);
  const wanted = new Set([
    ...rows.slice(start, end).flatMap((row) => row.skus),
    ...skus.slice(0, lastNeeded).filter((sku) => !known[sku]),
  ]);
  const missing = skus.find((sku) => wanted.has(sku) && !freshSkus.has(sku));
  const next =
    missing && wishlist === 'loaded' && !hasFailed
      ? skus
          .slice(skus.indexOf(missing))
          .filter((sku) => !freshSkus.has(sku))
          .slice(0, AT_ONCE)
          .join()
      : '';
  useEffect(() => {
    if (!next) return;
    let isAwaited = true;
    const group = next.split(',');
    fetchFavouriteProducts(group).then(
      (products) => {
        if (!isAwaited) return;
        setKnown((others) => ({ ...others, ...products }));
        setFreshSkus((others) => new Set([...others, ...group]));
      },
      () => isAwaited && setFailed(true),
    );
    return () => {
      isAwaited = false;
    };
  }, [next, visit]);

  const isLoading = wishlist === 'loading' || !!next;
  return {
    count: skus.length,
    load: {
      content: rows.length || !isLoading ? rows : undefined,
      isLoading,
      hasFailed: hasFailed || wishlist === 'failed',
      load,
    },
    /** Requests the products of the visible rows, and of the same number of rows after them. */
    showRows(first: number, last: number) {
      setStart(groupStart(first));
      setEnd(groupStart(2 * last - first) + AT_ONCE);
    },
  };
}
