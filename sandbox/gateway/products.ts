import { Hono } from 'hono';
import { productBySku, products as allProducts, productsOf, productsOfBrand } from '../catalogue';
import { productDetail, productRecord } from '../productRecords';
import { productCard } from '../records';
import { refuse, shopfrontOf } from '../visit';
import type { SandboxEnv, RequestContext } from '../world';

const productOf = (c: RequestContext) =>
  productBySku(c.req.param('sku') ?? '') ??
  refuse(404, "The product that was requested doesn't exist.", 'sku');

/** The ids of the variant attributes. The colour's differs between environments. */
const attributeIds = (environment: string) => ({
  article_castor_id: 271,
  size: 272,
  season_code: 273,
  color: environment === 'prod' || environment === 'preprod' ? 278 : 277,
});

/** The endpoints for single products. */
export const products = new Hono<SandboxEnv>()
  .get('/product-exclude-linked/:sku', (c) => c.json(productDetail(productOf(c), shopfrontOf(c))))
  .get('/product/:sku/linked', (c) => {
    const product = productOf(c);
    const others = (some: typeof allProducts) =>
      some
        .filter((other) => other.slug !== product.slug && other.stock)
        .slice(0, 10)
        .map((other) => productCard(other, shopfrontOf(c)));
    const [department, group = department, kind = group] = product.categories;
    const inDepartment = productsOf(department.path);
    return c.json({
      linked: [
        { link_type: 'related', skus: others(productsOfBrand(product.brand.slug)) },
        { link_type: 'upsell', skus: others(productsOf(kind.path)) },
        {
          link_type: 'crosssell',
          skus: others(inDepartment.filter((one) => !one.categories.includes(group))),
        },
      ],
    });
  })
  .get('/skus/product-list', (c) => {
    const skus = c.req.query('skus')?.split(',') ?? [];
    const known = skus.flatMap((sku) => productBySku(sku) ?? []);
    return c.json(known.map((product) => productRecord(product, shopfrontOf(c))));
  })
  .get('/products/attributes', (c) => {
    const ids = attributeIds(c.req.path.split('/')[2]);
    return c.json({
      items: Object.entries(ids).map(([code, id]) => ({ attribute_code: code, attribute_id: id })),
    });
  })
  // Other brands' apps send events for the customer-data service here.
  .post('/projects/customers/events', (c) => c.json({ success: true }));
