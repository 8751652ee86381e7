import { products } from '../sandbox/catalogue';
import { comeBack, expect, layla, openSettings, test, texts, type Page } from './app';

const password = 'Sandbox1!';
const sold = products.filter(
  ({ stock, saleLimit, variants }) => stock > 20 && !saleLimit && !variants.length,
);
const bag = sold.slice(0, 3).map(({ sku }, place) => ({ sku, qty: place + 1 }));
const favourites = sold.slice(0, 12).map(({ sku }) => ({ sku }));

interface Credentials {
  email?: string;
  password?: string;
}

/** From the account's first page to the answer of the phone, which offers to know the shopper by touch next time. */
async function signIn(page: Page, language: 'en' | 'ar', { email = layla, ...secret }: Credentials = {}) {
  const t = texts[language];
  await page.getByRole('tab', { name: t.myMirel }).click();
  await page.getByRole('button', { name: t.sign_in_button }).click();
  await page.getByRole('textbox', { name: t.email }).fill(email);
  await page.keyboard.press('Enter');
  await page.keyboard.type(secret.password ?? password);
  await page.keyboard.press('Enter');
}

const offer = (page: Page) => page.getByRole('alertdialog', { name: /Fingerprint|بصمة الإصبع/ });
const decline = (page: Page) => offer(page).getByRole('button').first().click();

async function signOut(page: Page, language: 'en' | 'ar') {
  const t = texts[language];
  await openSettings(page, language);
  await page.getByRole('button', { name: t.sign_out }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: t.sign_out }).click();
}

for (const language of ['en', 'ar'] as const) {
  test(`bag and favourites go with whoever signs in, also when the shop refuses them at first: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    const t = texts[language];
    const guest = await sandbox.fillCart(undefined, bag);
    await comeBack(page, {
      language,
      slices: {
        ProductDetailReducer: {
          GuestCartIdData: { data: guest.masked_quote_id },
          GuestCartIdDataToken: { data: { id: guest.id } },
        },
        FavouriteReducer: { favouriteList: favourites },
      },
    });
    const basket = page.getByRole('tab', { name: t.basket });
    const name = page.getByRole('heading', { name: 'Layla Haddad' });
    await sandbox.fault({ path: 'cart/sync|item/add', status: 500, times: 4 });

    await signIn(page, language);
    await decline(page);
    await expect(name).toBeVisible();
    await signOut(page, language);
    await expect(basket).toContainText('6');

    await signIn(page, language);
    await decline(page);
    await expect(name).toBeVisible();
    await expect(basket).toContainText('6');
    await expect.poll(() => sandbox.favourites()).toEqual(favourites.map(({ sku }) => sku));
  });
}
