import type { WebShop } from 'brisalde/domain/links/outsideLinks';

/** Campaign links of the group's apps. */
export const schemes = ['qxnzove', 'mirelzove', 'ryvzove'];

export const webShops: WebShop[] = [
  ['are', 'mirel_ae', '.ae'],
  ['kwt', 'mirel_kw', '.com.kw'],
  ['qat', 'mirel_qa', '.com.qa'],
  ['egy', 'mirel_eg', '.com.eg'],
  ['sau', 'mirel_sa', '.com.sa'],
  ['bhr', 'mirel_bh', '.com.bh'],
];
