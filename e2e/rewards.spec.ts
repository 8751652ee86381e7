import { openApp, expect, test, texts, type Page, type Sandbox } from './app';

/** Opens the app with only Layla's token stored, so that it loads her record, and with it her loyalty card. */
async function comeBackAsMember(page: Page, sandbox: Sandbox, language: 'en' | 'ar' = 'en') {
  const { userToken } = (await sandbox.signIn()).LoginReducer;
  await openApp(page, { language, slices: { LoginReducer: { userToken } } });
}

for (const language of ['en', 'ar'] as const) {
  test(`a member reads points, transactions and benefits in "${language}"`, async ({ page, sandbox }) => {
    const t = texts[language];
    await comeBackAsMember(page, sandbox, language);

    await expect(page.getByText('6299 0100 0000 0001').filter({ visible: true })).toBeVisible();
    await page.getByRole('link', { name: t.orvi_dashboard }).click();
    const progress = page.getByRole('progressbar', { name: `${t.Tier2} – ${t.Tier3}` });
    await expect(progress).toHaveAttribute('aria-valuenow', '32');

    // The current month has two transactions, one of them online.
    const rows = page.getByRole('row');
    await expect(rows).toHaveCount(3);
    await page.getByRole('button', { name: t.all_transactions }).click();
    await page.getByRole('radio', { name: t.online, exact: true }).click();
    await expect(rows).toHaveCount(2);

    await page.getByRole('tab', { name: t.loyalty_benifits }).click();
    await expect(page.getByText(t.reward_earn_faster)).toBeVisible();
  });
}

test('transactions that fail to load can be requested again', async ({ page, sandbox, baseURL }) => {
  const t = texts.en;
  await sandbox.overrideResponse({ path: 'tkrTransactions', status: 500 });
  await comeBackAsMember(page, sandbox);
  await page.getByRole('link', { name: t.orvi_dashboard }).click();
  const tryAgain = page.getByRole('button', { name: t.try_again }).filter({ visible: true });
  await expect(tryAgain).toBeVisible();
  await sandbox.clearFaults();
  await tryAgain.click();
  await expect(page.getByRole('row')).toHaveCount(3);

  await sandbox.overrideResponse({ path: 'tkrTransactions', body: { tkr_transactions: [] } });
  await page.getByRole('button', { name: t.all_transactions }).click();
  await page.getByRole('radio', { name: t.inStore }).click();
  await expect(page.getByText(`ORVI ZOVE app or ${new URL(baseURL!).hostname}`)).toBeVisible();
});
