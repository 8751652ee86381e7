import { Hono } from 'hono';
import { productBySku, products as allProducts, productsOf, productsOfBrand } from '../catalogue';
import { productDetail, productRecord } from '../productRecords';
import { productCard } from '../records';
import { refuse, shopfrontOf } from '../visit';
import type { Room, Visit } from '../world';

const productOf = (c: Visit) =>
  productBySku(c.req.param('sku') ?? '') ??
  refuse(404, "The product that was requested doesn't exist.", 'sku');

/** What pages and lists ask of single products. */
export const products = new Hono<Room>()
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
  });
