import { formatMoney } from '../markets';
import type { Order } from './orderRules';

const escaped = (text: string) => text.replace(/[\\()]/g, '\\$&').replace(/[^\x20-\x7e]/g, '-');

/** An invoice on one page. The standard PDF fonts have no Arabic letters, so it is in English. */
export function invoiceOf({ number, placedAt, lines, market, ...order }: Order) {
  const sum = (name: string, amount: number) => `${name}: ${formatMoney(amount, market, 'en')}`;
  const rows = [
    `Invoice for order ${number}`,
    placedAt.toISOString().slice(0, 10),
    '',
    ...lines.map(({ qty, name, price }) => `${qty} x ${name.en}, ${formatMoney(price, market, 'en')}`),
    '',
    sum('Subtotal', order.subtotal),
    sum('Discount', -order.discount),
    sum('Delivery', order.delivery),
    sum('Cash on delivery', order.surcharge),
    sum('Total', order.total),
  ];
  const content = `BT /F1 13 Tf 20 TL 60 780 Td ${rows.map((row) => `(${escaped(row)}) Tj T*`).join(' ')} ET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${place}`.padStart(10, '0');
  });
  const table = ['0000000000 65535 f ', ...places.map((place) => `${place} 00000 n `)].join('\n');
  return `${file}xref\n0 ${objects.length + 1}\n${table}\ntrailer << /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
}
