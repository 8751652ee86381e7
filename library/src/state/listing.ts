import { createAction, original } from '@reduxjs/toolkit';
import {
  mergedFacets,
  EMPTY_SELECTION,
  type Facet,
  type Selection,
  type SortOption,
} from '../domain/listing/facets';
import type { ListedProduct } from '../domain/listing/products';
import type { IndexPart } from '../domain/listing/searchIndex';
import type { SearchPurpose } from './search';
import { addSlice } from './store';

/** A query to the search index. */
export interface IndexSource extends IndexPart {
  purpose: SearchPurpose;
  /** Missing for a category or an offer. */
  kind?: 'results' | 'brand';
}
/** The source of a list: a path of the listing service, or a query to the search index. */
export type ListingSource = { url: string } | IndexSource;

/** The listing service's data about the whole list. */
export interface AboutListing {
  id?: string | number;
  title: string;
  department?: string;
  banner?: { url: string; width?: number; height?: number };
  /** The campaign of the personalised banner, and the banner's HTML. */
  campaign?: string;
  personalised?: string;
  subCategories: { id?: string | number; label: string; deeplink: string }[];
}

export interface Listing {
  source: ListingSource;
  about: AboutListing;
  products: ListedProduct[];
  /** The number of products received, including those that can't be shown. The next window begins after them. */
  received: number;
  total: number;
  facets: Facet[];
  sorts: SortOption[];
  /** The selection that the shown products match. Before the first response it is the one that the list was opened with. */
  selection: Selection;
  /** The selection of the running request. When it fails, products and `selection` stay. */
  wanted?: Selection;
  isLoading: boolean;
  isLoadingMore: boolean;
  /** The last failed request, to be repeated. */
  failed?: { selection: Selection; isLoadingMore: boolean; status?: number };
  /** No request has succeeded yet. */
  isNew: boolean;
}

/** A window: the products of one response, and the data that come with them. */
export interface ListingWindow {
  products: ListedProduct[];
  received: number;
  total: number;
  facets: Facet[];
  sorts: SortOption[];
  about?: AboutListing;
  source?: ListingSource;
}

/** Every open page has its own list, identified by `id`. */
interface WithId {
  id: string;
}

/** Opens, filters or sorts a list, or loads its next window. */
export const fetchPLP = createAction<
  WithId & { source: ListingSource; selection?: Selection; isLoadingMore?: boolean }
>('FETCH_PRODUCTLIST_DATA');
export const loadPLP = createAction<WithId & { window: ListingWindow }>('LOAD_PRODUCTLIST_DATA');
export const errorPLP = createAction<WithId & { status?: number }>('ERROR_PRODUCTLIST_DATA');
export const clearPLPData = createAction<WithId>('CLEAR_PLP_DATA');

const empty = (source: ListingSource, selection = EMPTY_SELECTION): Listing => ({
  source,
  about: { title: '', subCategories: [] },
  products: [],
  received: 0,
  total: 0,
  facets: [],
  sorts: [],
  selection,
  isLoading: false,
  isLoadingMore: false,
  isNew: true,
});

const lists: Partial<Record<string, Listing>> = {};

/** It outlives the session, because pages stay open when a session ends, and need their lists. */
export const ProductListReducer = addSlice(
  'ProductListReducer',
  lists,
  (cases) =>
    cases
      .addCase(fetchPLP, (all, { payload: { id, source, selection, isLoadingMore = false } }) => {
        const list = (all[id] ??= empty(source, selection));
        list.wanted = selection ?? list.selection;
        list.isLoading = !isLoadingMore;
        list.isLoadingMore = isLoadingMore;
        // The failure of a filter stays while more products load, so that the shopper can still try the filter again.
        if (!isLoadingMore || list.failed?.isLoadingMore) list.failed = undefined;
      })
      .addCase(loadPLP, (all, { payload: { id, window } }) => {
        const list = all[id];
        if (!list) return; // The page was left.
        const { products, received, total, facets, sorts, about, source } = window;
        const before = list.isLoadingMore ? list.products : [];
        const held = new Set(before.map(({ sku }) => sku));
        const added = products.filter(({ sku }) => !held.has(sku) && held.add(sku));
        list.products = [...before, ...added];
        list.received = received + (list.isLoadingMore ? list.received : 0);
        // An empty window is the last one, whatever the total is.
        list.total = received ? total : list.products.length;
        list.selection = list.wanted ?? list.selection;
        if (!list.isLoadingMore) {
          // `original` avoids the draft's proxies, which are slow for hundreds of options.
          const known = original(list)!.facets;
          const isFiltered = Object.keys(list.selection.options).length > 0;
          list.facets = isFiltered && known.length ? mergedFacets(known, facets, list.selection) : facets;
        }
        if (!list.sorts.length) list.sorts = sorts;
        if (about) list.about = about;
        if (source) list.source = source;
        list.wanted = undefined;
        list.isLoading = list.isLoadingMore = list.isNew = false;
      })
      .addCase(errorPLP, (all, { payload: { id, status } }) => {
        const list = all[id];
        if (!list) return;
        const { wanted = list.selection, isLoadingMore } = list;
        list.failed = { selection: wanted, isLoadingMore, status };
        // The shopper may have reached the end of the list during the request. The list reports its end again only when its
        // products change, so they get a new array.
        if (!isLoadingMore) list.products = [...list.products];
        list.wanted = undefined;
        list.isLoading = list.isLoadingMore = false;
      })
      .addCase(clearPLPData, (all, { payload: { id } }) => void delete all[id]),
  { outlivesSession: true },
);

export const getListing = (id: string) => ProductListReducer((all) => all[id]);
export const hasMore = ({ received, total }: Listing) => received < total;
