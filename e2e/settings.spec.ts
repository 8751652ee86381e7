import { expo } from '../app.json';
import { openApp, expect, openSettings, test, texts } from './app';

const shoppers = [
  {
    language: 'en',
    phone: 'android',
    build: expo.android.versionCode,
    sensor: 'enable_finger_print',
    system: { allow: 'Notifications', done: 'Done', itsMe: 'It’s me' },
  },
  {
    language: 'ar',
    phone: 'ios',
    build: expo.ios.buildNumber,
    sensor: 'enable_face_id',
    system: { allow: 'الإشعارات', done: 'تم', itsMe: 'هذا أنا' },
  },
] as const;

for (const { language, phone, build, sensor, system } of shoppers) {
  const t = texts[language];
  test(`notifications and biometrics can be switched on, and notifications stay on after sign-out: "${language}", ${phone}`, async ({
    page,
    sandbox,
  }) => {
    await openApp(page, { language, phone, slices: await sandbox.signIn() });
    await openSettings(page, language);
    const button = (name: string) => page.getByRole('button', { name, exact: true });

    const news = page.getByRole('switch', { name: t.news_update });
    await expect(news).not.toBeChecked();
    await news.click();
    await page.getByRole('switch', { name: system.allow }).click();
    await button(system.done).click();
    await expect(news).toBeChecked();

    const biometrics = page.getByRole('switch', { name: t[sensor] });
    await biometrics.click();
    await button(system.itsMe).click();
    await expect(page.getByRole('alertdialog', { name: t.authentication })).toContainText(
      t.authenticate_success,
    );
    await button(t.ok).click();
    await expect(biometrics).toBeChecked();

    await expect(page.getByText(`${expo.version}.${build}`)).toBeVisible();
    await button(t.sign_out).click();
    await page.getByRole('alertdialog').getByRole('button', { name: t.sign_out }).click();
    await openSettings(page, language);
    await expect(news).toBeChecked();
    await expect(button(t.sign_out)).toBeHidden();

    const consents = async () =>
      (await sandbox.events()).filter(({ data }) => JSON.stringify(data).includes('mobile_push'));
    await expect.poll(consents).toHaveLength(1);
  });
}

for (const language of ['en', 'ar'] as const) {
  test(`in a wide window a dialog covers exactly the area of the app: "${language}"`, async ({
    page,
    sandbox,
  }) => {
    await page.setViewportSize({ width: 1280, height: 900 });
    await openApp(page, { language, slices: await sandbox.signIn() });
    await openSettings(page, language);
    await page.getByRole('button', { name: texts[language].sign_out }).click();
    const box = await page.getByRole('alertdialog').boundingBox();
    expect(box).toEqual(await page.locator('body').boundingBox());
  });
}

test("the shop's staff can switch the app to another environment, which signs them out", async ({
  page,
  sandbox,
}) => {
  await openApp(page, { slices: { AppReducer: { ENV: 'uat' }, ...(await sandbox.signIn()) } });
  await openSettings(page);
  await page.getByRole('button', { name: 'Environment Switch' }).click();
  await page.getByRole('button', { name: 'PRE-PROD ENVIRONMENT' }).click();
  await expect(page.getByText('Are you sure to switch to pre-prod?')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  await page.waitForEvent('load');
  await openSettings(page);
  await expect(page.getByRole('heading', { name: texts.en.version })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Environment Switch' })).toBeHidden();
  await expect(page.getByRole('button', { name: texts.en.sign_out })).toBeHidden();
  await expect
    .poll(async () => (await sandbox.requests()).some(({ path }) => path.includes('/gateway/preprod/')))
    .toBe(true);
});
