import { createAction } from '@reduxjs/toolkit';
import { counted, NOTHING, type Facet, type Selection, type SortOption } from '../domain/listing/facets';
import type { ListedProduct } from '../domain/listing/products';
import type { IndexPart } from '../domain/listing/searchIndex';
import type { SearchPurpose } from './search';
import { slice } from './store';

/** Products that the search index holds, by the settings for one purpose. */
export interface IndexSource extends IndexPart {
  purpose: SearchPurpose;
  /** Missing for a category or an offer. */
  kind?: 'results' | 'brand';
}
/** Where a list comes from: a path of the listing service, or the search index itself. */
export type ListingSource = { url: string } | IndexSource;

/** What the listing service says of the whole list. */
export interface AboutListing {
  id?: string | number;
  title: string;
  department?: string;
  banner?: { url: string; width?: number; height?: number };
  /** The campaign that fills a second banner, and what it put there. */
  campaign?: string;
  personalised?: string;
  subCategories: { id?: string | number; label: string; deeplink: string }[];
}

export interface Listing {
  source: ListingSource;
  about: AboutListing;
  products: ListedProduct[];
  total: number;
  facets: Facet[];
  sorts: SortOption[];
  /** What the products on screen were chosen by. */
  selection: Selection;
  /** What the running request asks for; a failed one leaves the products and their selection as they are. */
  wanted?: Selection;
  isLoading: boolean;
  isLoadingMore: boolean;
  /** The last request, if it failed: the same can be asked again. */
  failed?: { selection: Selection; isLoadingMore: boolean; status?: number };
  /** Nothing has been answered yet. */
  isNew: boolean;
}

/** A page of the list, with what came beside it the first time. */
export interface ListingWindow {
  products: ListedProduct[];
  total: number;
  facets: Facet[];
  sorts: SortOption[];
  about?: AboutListing;
  source?: ListingSource;
}

/** Every open page has a list of its own, known by a name that the page makes up. */
interface Named {
  id: string;
}

/** Opens a list, narrows it, sorts it, or asks for the products after those it holds. */
export const fetchPLP = createAction<
  Named & { source: ListingSource; selection?: Selection; isLoadingMore?: boolean }
>('FETCH_PRODUCTLIST_DATA');
export const loadPLP = createAction<Named & { window: ListingWindow }>('LOAD_PRODUCTLIST_DATA');
export const errorPLP = createAction<Named & { status?: number }>('ERROR_PRODUCTLIST_DATA');
export const clearPLPData = createAction<Named>('CLEAR_PLP_DATA');

const empty = (source: ListingSource): Listing => ({
  source,
  about: { title: '', subCategories: [] },
  products: [],
  total: 0,
  facets: [],
  sorts: [],
  selection: NOTHING,
  isLoading: false,
  isLoadingMore: false,
  isNew: true,
});

const lists: Partial<Record<string, Listing>> = {};

/** It lasts, because open pages keep their lists when a session ends. */
export const ProductListReducer = slice(
  'ProductListReducer',
  lists,
  (cases) =>
    cases
      .addCase(fetchPLP, (all, { payload: { id, source, selection, isLoadingMore = false } }) => {
        const list = (all[id] ??= empty(source));
        list.wanted = selection ?? list.selection;
        list.isLoading = !isLoadingMore;
        list.isLoadingMore = isLoadingMore;
        // A filter that failed can still be tried again further down the list.
        if (!isLoadingMore || list.failed?.isLoadingMore) list.failed = undefined;
      })
      .addCase(loadPLP, (all, { payload: { id, window } }) => {
        const list = all[id];
        if (!list) return; // The page was left.
        const { products, total, facets, sorts, about, source } = window;
        const held = new Set(list.isLoadingMore ? list.products.map(({ sku }) => sku) : []);
        const added = products.filter(({ sku }) => !held.has(sku));
        list.products = list.isLoadingMore ? [...list.products, ...added] : products;
        // A window that brings nothing new is the last, whatever the total says.
        list.total = products.length && added.length ? total : list.products.length;
        if (!list.isLoadingMore) list.facets = list.facets.length ? counted(list.facets, facets) : facets;
        if (!list.sorts.length) list.sorts = sorts;
        if (about) list.about = about;
        if (source) list.source = source;
        list.selection = list.wanted ?? list.selection;
        list.wanted = undefined;
        list.isLoading = list.isLoadingMore = list.isNew = false;
      })
      .addCase(errorPLP, (all, { payload: { id, status } }) => {
        const list = all[id];
        if (!list) return;
        const { wanted = list.selection, isLoadingMore } = list;
        list.failed = { selection: wanted, isLoadingMore, status };
        list.wanted = undefined;
        list.isLoading = list.isLoadingMore = false;
      })
      .addCase(clearPLPData, (all, { payload: { id } }) => void delete all[id]),
  { lasting: true },
);

export const getListing = (id: string) => ProductListReducer((all) => all[id]);
