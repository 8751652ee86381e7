import { openApp, expect, sendLink, layla, openRoute, password, test, texts, type Page } from './app';

const dubai = { latitude: 25.2048, longitude: 55.2708 };
const kuwait = { latitude: 29.3759, longitude: 47.9774 };
test.use({ permissions: ['geolocation'], geolocation: dubai });

/**
 * The Tuesday 16 to 22 days from now, such as "2026-01-20". Layla has other appointments in the next two weeks, and on
 * Fridays some stores have no free times.
 */
function freeTuesday() {
  const day = new Date();
  day.setDate(day.getDate() + ((7 - day.getDay()) % 7) + 16);
  return day.toISOString().slice(0, 10);
}

function booking(page: Page, language: 'en' | 'ar' = 'en') {
  const t = texts[language];
  const inFront = { visible: true };
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter(inFront);
  const day = freeTuesday();
  const choose = async (title: string, option: string) => {
    await button(`${title} ${t.please_select}`).click();
    await page.getByRole('dialog', { name: title }).getByRole('radio', { name: option, exact: true }).click();
  };
  const wizard = {
    t,
    day,
    button,
    choose,
    slots: page.getByRole('radiogroup', { name: t.available_slots }).getByRole('radio'),
    /** Begins to change a part of Layla's first appointment. It is within a week, and Noor comes with her. */
    async change(part: string) {
      await openRoute(page, 'MyAppointments');
      await button(t.address_book_edit).first().click();
      await button(part).click();
    },
    async start() {
      await page.getByText(language === 'en' ? 'Book a beauty session' : 'احجز جلسة جمال').click();
    },
    /** Chooses a skin analysis for two persons. */
    async chooseType() {
      const [programme, activity, two] =
        language === 'en'
          ? ['Beauty and Skin', 'Skin analysis', '2']
          : ['الجمال والبشرة', 'تحليل البشرة', '٢'];
      await page.getByRole('radio', { name: programme }).click();
      await choose(t.select_appointment_type, activity);
      await choose(t.appointment_person_count, two);
      await button(t.continue_button).click();
    },
    async chooseStore(name: string, search?: { typed: string; place: string }) {
      if (search) {
        await page.getByRole('searchbox').filter(inFront).fill(search.typed);
        await page.getByRole('link', { name: search.place }).click();
      }
      await page.getByRole('radio', { name }).click();
      await button(t.select_a_store).click();
    },
    /** Chooses the first free time of the Tuesday, and returns its text. */
    async chooseTime() {
      const calendar = page.getByTestId('brsd_calendar');
      await calendar.waitFor();
      const cell = calendar.getByTestId(`brsd_calendar_${day}`);
      if (!(await cell.count())) await calendar.getByTestId('brsd_calendar_next').click();
      await cell.click();
      const time = await wizard.slots.first().textContent();
      await wizard.slots.first().click();
      await button(t.continue_button).click();
      return time!;
    },
    /** Fills in the details of a guest and one companion. */
    async giveDetails() {
      const names = [page.getByTestId('register_fullname'), page.getByTestId('companion_fullname1')];
      const birthdays = page.getByTestId('brsd_kordateofbirth_datepicker').filter(inFront);
      await names[0].fill('Mary Smith');
      await birthdays.first().fill('1990-03-05');
      await page.getByTestId('register_email').fill('mary@example.com');
      await page.getByTestId('bsrd_kbml_login_mobile').fill(language === 'en' ? '501234567' : '50123456');
      await names[1].fill('Noor Smith');
      await birthdays.nth(1).fill('2015-12-31');
    },
  };
  return wizard;
}

for (const { language, market, here, store, search } of [
  { language: 'en', market: 'are', here: dubai, store: 'Mirel Dubai Marina', search: undefined },
  {
    language: 'ar',
    market: 'kwt',
    here: kuwait,
    store: 'ميريل السالمية',
    search: { typed: 'السال', place: 'السالمية، حولي' },
  },
] as const) {
  test(`a guest books an appointment for two: "${language}"`, async ({ page, context, sandbox }) => {
    await context.setGeolocation(here);
    await openApp(page, { language, market });
    const { t, day, button, ...wizard } = booking(page, language);
    const former = (await sandbox.appointments()).length;
    await wizard.start();
    await wizard.chooseType();
    await wizard.chooseStore(store, search);
    await wizard.chooseTime();
    await button(t.continue_as_guest).click();
    await wizard.giveDetails();
    await button(t.book_an_appointment_caps).click();
    await expect(page.getByText(t.appointmentBooking_Done)).toBeVisible();
    await expect(page.getByText(store)).toBeVisible();

    const appointments = (await sandbox.appointments()).slice(former);
    expect(appointments).toMatchObject([
      { user: 0, activity: 'skin-analysis', client: { dob: '1990-03-05' } },
    ]);
    expect(appointments[0].start).toContain(day);
    await button(t.continue_shopping).click();
    await sandbox.expectRoute('Discover');
  });
}

test("failed requests during a booking can be repeated, and a lost response doesn't book twice", async ({
  page,
  sandbox,
}) => {
  await openApp(page, {});
  const { t, button, slots, ...wizard } = booking(page);
  const former = (await sandbox.appointments()).length;
  for (const path of ['get/programs', 'get/activities', 'get/stores', 'get/timeslots'])
    await sandbox.overrideResponse({ path, status: 500, times: 1 });
  await sandbox.overrideResponse({ path: 'isCustomerExist', status: 503 });
  const tryAgain = () => button(t.try_again).click();

  await wizard.start();
  await tryAgain();
  await page.getByRole('radio', { name: 'Optics' }).click();
  await tryAgain();
  await wizard.chooseType();
  await wizard.chooseStore('Mirel Dubai Marina');
  await tryAgain();
  const time = await wizard.chooseTime();
  await button(t.continue_as_guest).click();
  await wizard.giveDetails();

  const body = { message: 'The upstream server is timing out' };
  await sandbox.overrideResponse({ path: 'book-appointment', status: 504, body, isLate: true, times: 1 });
  const alert = page.getByRole('alertdialog');
  // The first request books the appointment, but its response is lost. So the second one finds the time taken.
  for (let times = 0; times < 2; times++) {
    await button(t.book_an_appointment_caps).click();
    await expect(alert).toContainText(t.appointment_look_for_email);
    await alert.getByRole('button').click();
  }
  await expect(page.getByTestId('register_email')).toHaveValue('mary@example.com');
  expect(await sandbox.appointments()).toHaveLength(former + 1);

  await button(`${t.address_book_edit} Mirel Dubai Marina`).click();
  await button(t.select_a_store).click();
  await expect(slots.first()).toBeVisible();
  await expect(slots.filter({ hasText: time })).toHaveCount(0);
});

test.describe('on a phone in another time zone', () => {
  test.use({ timezoneId: 'America/New_York' });

  for (const language of ['en', 'ar'] as const) {
    test(`a customer books an appointment, changes its time and companions, and cancels it: "${language}"`, async ({
      page,
      sandbox,
    }) => {
      await openApp(page, { language, slices: await sandbox.signIn() });
      const { t, day, button, slots, ...wizard } = booking(page, language);
      const stored = async () => (await sandbox.appointments()).filter(({ start }) => start.startsWith(day));
      const cards = page.getByTestId('brsd_myappointment_flatlist_component').getByRole('group');
      const newest = cards.last();
      const edit = async (part: string) => {
        await newest.getByRole('button', { name: t.address_book_edit }).click();
        await button(part).click();
      };
      const book = async () => {
        await button(t.book_an_appointment_caps).click();
        await page.getByRole('link', { name: t.View_My_Appointments }).click();
      };

      await wizard.start();
      await wizard.chooseType();
      await wizard.chooseStore(language === 'en' ? 'Mirel Dubai Marina' : 'ميريل دبي مارينا');
      const first = await wizard.chooseTime();
      await expect(page.getByTestId('register_fullname')).toHaveValue('Layla Haddad');
      await page.getByTestId('companion_fullname1').fill('Omar Haddad');
      await page.getByTestId('brsd_kordateofbirth_datepicker').nth(1).fill('2015-12-31');
      await book();
      await expect(newest).toContainText('Omar Haddad');
      await expect(newest).toContainText(first);
      const [booked] = await stored();
      expect(booked).toMatchObject({ user: 1, companions: [{ firstName: 'Omar', dob: '2015-12-31' }] });

      await edit(t.edit_store_time);
      await button(t.select_a_store).click();
      const second = (await slots.nth(1).textContent())!;
      await slots.nth(1).click();
      await button(t.continue_button).click();
      await book();
      await expect(newest).toContainText(second);
      await expect(newest).toContainText('Omar Haddad');

      await edit(t.edit_customer_details);
      await page.getByRole('button', { name: t.remove }).click();
      await book();
      await expect(newest).not.toContainText('Omar Haddad');
      await expect(newest).toContainText(second);
      const [moved, ...others] = await stored();
      expect([moved.companions, others]).toEqual([[], []]);
      expect(moved.start).not.toBe(booked.start);

      const count = await cards.count();
      await newest.getByRole('button', { name: t.cancel }).click();
      await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
      await expect(cards).toHaveCount(count - 1);
      expect(await stored()).toEqual([]);
    });
  }
});

test('an appointment can be changed even if its companions and its store take six seconds to load', async ({
  page,
  sandbox,
}) => {
  await sandbox.overrideResponse({ path: 'get/companions|get/store/criteria', delay: 6000 });
  await openApp(page, { slices: await sandbox.signIn() });
  const { t, change } = booking(page);
  await change(t.edit_customer_details);
  await expect(page.getByTestId('companion_fullname1')).toHaveValue('Noor Haddad');
});

for (const part of ['edit_store_time', 'edit_customer_details'] as const) {
  test(`changing an appointment in the past requires a new time: "${texts.en[part]}"`, async ({
    page,
    sandbox,
  }) => {
    const now = new Date(Date.now() + 45 * 24 * 60 * 60_000);
    await page.clock.setSystemTime(now);
    await openApp(page, { slices: await sandbox.signIn() });
    const { t, button, slots, change } = booking(page);
    await change(t[part]);
    if (part === 'edit_store_time') await button(t.select_a_store).click();
    await expect(slots.first().or(page.getByText(t.time_slot_error1))).toBeVisible();
    await expect(button(t.continue_button)).toBeDisabled();
    const asked = (await sandbox.requests()).filter(({ path }) => path.includes('get/timeslots'));
    expect(asked.map(({ query }) => new Date(query.selectedDate) > now)).toEqual([true]);
  });
}

for (const language of ['en', 'ar'] as const) {
  test(`the choices of a booking are kept while the shopper registers and signs in: "${language}"`, async ({
    page,
    sandbox,
    request,
  }) => {
    await openApp(page, { language });
    const { t, day, button, ...wizard } = booking(page, language);
    const field = (name: string) =>
      page.getByRole('textbox', { name, exact: true }).filter({ visible: true });
    const noura = 'noura@example.com';
    await wizard.start();
    await wizard.chooseType();
    await wizard.chooseStore(language === 'en' ? 'Mirel Dubai Marina' : 'ميريل دبي مارينا');
    await wizard.chooseTime();
    await button(t.create_a_new_account).click();
    await field(t.email).fill(noura);
    await field(t.first_name).fill('Noura Ali');
    await field(t.password).fill(password);
    await page.getByRole('link', { name: t.terms_conditions }).click();
    // A press on the arrow is lost if the page's code arrives during the press.
    await expect(page.getByRole('heading', { name: t.terms_conditions_sale })).toBeVisible();
    await button(t.go_back).click();
    await button(t.create_account).click();
    await expect(page.getByText(noura)).toBeVisible();

    const outbox = await (await request.get('/_sandbox/outbox')).text();
    await sendLink(page, decodeURIComponent(/link=([^"]+)/.exec(outbox)![1]));
    await expect(page.getByText(t.email_successfully_verified)).toBeVisible();
    await field(t.email).fill(noura);
    await field(t.password).fill(password);
    await page.getByRole('link', { name: t.forgotten_password }).click();
    await expect(button(t.submit)).toBeVisible();
    await button(t.go_back).click();
    await button(t.sign_in_button).click();
    await page
      .getByRole('alertdialog')
      .getByRole('button', { name: /Cancel|إلغاء/ })
      .click();

    await expect(page.getByTestId('register_email')).toHaveValue(noura);
    await page.getByTestId('brsd_kordateofbirth_datepicker').first().fill('1990-03-05');
    await page.getByTestId('bsrd_kbml_login_mobile').fill('501234567');
    await page.getByRole('button', { name: t.remove }).click();
    await button(t.book_an_appointment_caps).click();
    await expect(page.getByText(t.appointmentBooking_Done)).toBeVisible();
    const booked = (await sandbox.appointments()).at(-1)!;
    expect(booked).toMatchObject({ client: { email: noura }, companions: [] });
    expect(booked.user).toBeGreaterThan(0);
    expect(booked.start).toContain(day);
  });
}

test('the choices of a booking are kept when the session ends and the customer resets the password to sign in', async ({
  page,
  sandbox,
  request,
}) => {
  await openApp(page, { slices: await sandbox.signIn() });
  const { t, day, button, ...wizard } = booking(page);
  const field = (name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true });
  const alert = page.getByRole('alertdialog');
  const name = page.getByTestId('register_fullname');
  await wizard.start();
  await wizard.chooseType();
  await wizard.chooseStore('Mirel Dubai Marina');
  await wizard.chooseTime();
  await expect(name).toHaveValue('Layla Haddad');
  await name.fill('Layla Maryam Haddad');
  await page.getByRole('button', { name: t.remove }).click();
  await sandbox.endSessions();
  await button(t.book_an_appointment_caps).click();
  await alert.getByRole('button', { name: t.session_ok }).click();

  await field(t.email).fill(layla);
  await field(t.password).fill('Wrong123!');
  await button(t.sign_in_button).click();
  await expect(page.getByText(t.wrong_email_and_password)).toBeVisible();
  await page.getByRole('link', { name: t.forgotten_password }).click();
  await button(t.submit).click();
  await expect(page.getByText(t.forgot_Password_msg)).toBeVisible();
  const outbox = await (await request.get('/_sandbox/outbox')).text();
  await sendLink(page, decodeURIComponent(/link=([^"]+)/.exec(outbox)![1]));
  await field(t.new_password_forget).fill('Another1!');
  await button(t.submit).click();
  await expect(page.getByText(t.password_changed)).toBeVisible();
  await expect(page.getByText(t.wrong_email_and_password)).toBeHidden();

  await field(t.password).fill('Another1!');
  await button(t.sign_in_button).click();
  await alert.getByRole('button', { name: 'Cancel' }).click();
  await expect(name).toHaveValue('Layla Maryam Haddad');
  await button(t.book_an_appointment_caps).click();
  await expect(page.getByText(t.appointmentBooking_Done)).toBeVisible();
  expect((await sandbox.appointments()).at(-1)).toMatchObject({
    user: 1,
    start: expect.stringContaining(day),
    client: { firstName: 'Layla Maryam' },
  });
});

test('if a confirmation link restarts the app during a booking, signing in leads to the first step', async ({
  page,
  baseURL,
}) => {
  const { t, button } = booking(page);
  await openApp(page, {
    link: `${baseURL}/en/user/registrationpassword/9/9/nothing`,
    slices: { LoginReducer: { isFromAppointment: true } },
  });
  await expect(page.getByText(t.your_account_has_not_been_activated_or_is_blocked)).toBeVisible();
  await page.getByRole('textbox', { name: t.email, exact: true }).fill(layla);
  await page.getByRole('textbox', { name: t.password, exact: true }).fill(password);
  await button(t.sign_in_button).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByText(t.select_appointment_category)).toBeVisible();
});

test('a booking step whose script fails to load can be loaded again, and the earlier choices are kept', async ({
  page,
}) => {
  const [store, confirmation] = [/StoreStep-/, /ConfirmationStep-/];
  for (const step of [store, confirmation]) await page.route(step, (route) => route.abort());
  await openApp(page, {});
  const { t, button, ...wizard } = booking(page);
  const goOnWith = async (step: RegExp) => {
    await expect(button(t.try_again)).toBeVisible();
    await page.unroute(step);
    await button(t.try_again).click();
  };
  await wizard.start();
  await wizard.chooseType();
  await goOnWith(store);
  await wizard.chooseStore('Mirel Dubai Marina');
  await wizard.chooseTime();
  await button(t.continue_as_guest).click();
  await goOnWith(confirmation);
  await wizard.giveDetails();
  await button(t.book_an_appointment_caps).click();
  await expect(page.getByText(t.appointmentBooking_Done)).toBeVisible();
});
