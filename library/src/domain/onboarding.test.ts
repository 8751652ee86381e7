import { expect, test } from 'vitest';
import { onboardingSlides, shownSlides } from './onboarding';

const [a, b, c, d, e] = ['a', 'b', 'c', 'd', 'e'].map((title) => ({ title, text: '', image_light: '' }));

test.each([
  ['a whole list, without the fourth', [a, b, c, d, e], 'screen1a screen2b screen3c screen5e'],
  ['whatever the fourth is', [a, b, c, null, e], 'screen1a screen2b screen3c screen5e'],
  ['no list that is too short', [a, b, c, d], ''],
  ['no list with a gap', [a, null, c, d, e], ''],
  ['no empty list', [], ''],
])('shows %s', (_, list, shown) => {
  expect(
    shownSlides(list)
      .map(({ key, title }) => key + title)
      .join(' '),
  ).toBe(shown);
});

test('a slide needs a picture, but no words', () => {
  const [picture, words] = [
    { title: '', image_light: 'a.png' },
    { title: 'Welcome', text: 'to the shop' },
  ];
  expect(onboardingSlides([picture, words])).toEqual([{ title: '', text: '', image_light: 'a.png' }, null]);
});
