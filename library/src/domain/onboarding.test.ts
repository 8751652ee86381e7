import { expect, test } from 'vitest';
import { onboardingSlides, shownSlides } from './onboarding';

const [a, b, c, d, e] = ['a', 'b', 'c', 'd', 'e'].map((title) => ({ title, text: '', image_light: '' }));

test.each([
  [
    'the slides of a complete list, without the fourth',
    [a, b, c, d, e],
    'screen1a screen2b screen3c screen5e',
  ],
  ['the other slides if the fourth is unusable', [a, b, c, null, e], 'screen1a screen2b screen3c screen5e'],
  ['nothing if the list is too short', [a, b, c, d], ''],
  ['nothing if another slide is unusable', [a, null, c, d, e], ''],
  ['nothing for an empty list', [], ''],
])('the introduction shows %s', (_, list, shown) => {
  expect(
    shownSlides(list)
      .map(({ key, title }) => key + title)
      .join(' '),
  ).toBe(shown);
});

test('a slide without a text can be shown, and one without a picture is read as null', () => {
  const [picture, words] = [
    { title: '', image_light: 'a.png' },
    { title: 'Welcome', text: 'to the shop' },
  ];
  expect(onboardingSlides([picture, words])).toEqual([{ title: '', text: '', image_light: 'a.png' }, null]);
});
