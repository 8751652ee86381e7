import { record, text } from '../read';
import type { Destination } from '../routes';

/** The back end's response for a web URL of the shop, or for an indirect link. */
export const linkInApp = record({ deeplink: text });

/** Where the link was tapped. This can change which screen it opens, and what that screen shows. */
export interface LinkSource {
  /** If the link leads to a content page, it is the page of a department. */
  isDepartmentLink?: boolean;
  /** It is a link of the magazine. A page there can be called "new-in-stores", which must not open the store finder. */
  isOfMagazine?: boolean;
  /** The tapped entry of the popular brands. */
  sideMenuItem?: { lhn_status?: boolean };
}

/** The target of a link. With `opensNewPage` it opens above an open page of the same route instead of returning to it. */
type LinkTarget = Destination & { opensNewPage?: boolean };

/** The path of a product list in the back end. */
export const productListPathOf = (kind: 'category' | 'promotion', id: string | number) =>
  `/rest/v1/${kind}/${encodeURIComponent(id)}/product-list`;

/** Decodes the first value of a link's query. Invalid encodings are returned unchanged. */
export function decodedValue(value = '') {
  const [first] = value.split('&');
  try {
    return decodeURIComponent(first.replaceAll('+', ' '));
  } catch {
    return first;
  }
}

/**
 * The target of a content link. The first of the words below that the link contains decides. Some targets need a link
 * that is a path of the back end.
 */
export function destinationOf(
  link: string,
  { isDepartmentLink, isOfMagazine, sideMenuItem }: LinkSource = {},
): LinkTarget | undefined {
  const holds = (word: string) => link.includes(word);
  const ofBackEnd = (target: LinkTarget) => (holds('rest') ? target : undefined);
  const [head, value] = link.split('=');
  const path = link.split('?')[0].split('/');
  const isOfDepartment = isDepartmentLink || (isOfMagazine ? /^\/?shop/.test(value ?? '') : holds('shop'));

  function contentPage() {
    if (!value) return undefined;
    const endpoint = { path: `${head}=`, query: value };
    return ofBackEnd(
      isOfDepartment
        ? { route: 'L2L3Dept', params: { endpoint }, opensNewPage: true }
        : { route: 'Inspiration', params: { endpoint, lhnParam: sideMenuItem }, opensNewPage: true },
    );
  }

  // Editors write links to a brand's products in this form, too: "/rest/v1/product_list/brand/velu-nara".
  if (holds('product_list') && holds('brand')) {
    const title = link.split('/').slice(5).join('').toUpperCase().replaceAll('-', ' ');
    return { route: 'Brands', params: { title } };
  }
  if (holds('search')) return { route: 'SearchListPage', params: { title: decodedValue(value) } };
  if (holds('shop-department')) return { route: 'Shop' };
  if (holds('advanced') && isOfMagazine) return contentPage();
  if (holds('appointment')) return { route: 'BookAnAppoinment', params: { fromPage: 'Discover' } };
  if (holds('advanced') && isOfDepartment) return contentPage();
  if (holds('stores')) return { route: 'FindStorePage' };
  if (holds('myorders')) return { route: 'MyOrders' };
  if (holds('advanced')) return contentPage();
  if (holds('product-list')) return ofBackEnd({ route: 'ProductListPage', params: { url: link } });
  if (holds('product')) return ofBackEnd({ route: 'ProductDetailsPage', params: { sku: path.at(-1) } });
  if (holds('/brand/')) return { route: 'Brands', params: { title: path.slice(3).join('').toUpperCase() } };
  if (holds('brand')) return ofBackEnd({ route: 'ShopByBrands' });
  if (holds('simple'))
    return value === undefined
      ? undefined
      : { route: 'StaticPages', params: { URI: value.trim() }, opensNewPage: true };
  return { route: 'ErrorPage', params: { type: 'pagenotfound' } };
}

const HELP = ['tabby-faqs', 'faqs', 'delivery-information', 'returns-refunds'];

/**
 * The help page about orders that a link leads to, if any. It is always an information page, whatever page type the back
 * end returns for it.
 */
export const helpPageIn = (link: string) => HELP.find((page) => link.includes(page));

/** The URL to look up for a link in the text carousel. */
export const lookUpPathOf = (href: string) => helpPageIn(href) ?? href.replace(/^\//, '');
