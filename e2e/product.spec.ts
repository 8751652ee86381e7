import { showcase } from '../sandbox/catalogue/showcase';
import { comeBack, expect, test, texts, type Page } from './app';

const open = (page: Page, { sku }: { sku: string }, language: 'en' | 'ar' = 'en') =>
  comeBack(page, { language, link: `mirelZove://product?id=${sku}` });

const addButton = (page: Page, language: 'en' | 'ar' = 'en') =>
  page.getByRole('button', { name: texts[language].add, exact: true });
const badge = (page: Page) =>
  page.getByTestId('brsd_korprimaryheader_quantity_text').filter({ visible: true });

for (const language of ['en', 'ar'] as const) {
  test(`a guest puts a product into the bag: "${language}"`, async ({ page }) => {
    const { plain } = showcase;
    await open(page, plain, language);
    await expect(page.getByTestId('ProductName')).toHaveText(plain.title[language]);
    await addButton(page, language).click();
    await expect(badge(page)).toHaveText('1');
  });
}
