import { list, needed, or, record, text, type Read } from './read';

/** A slide of the onboarding, as the shop's editors wrote it. It can consist of a picture only. */
const slide = record({ title: or(text, ''), text: or(text, ''), image_light: needed(text) });
export type OnboardingSlide = Read<typeof slide>;

/** Slides that can't be used become null instead of being left out, because slides are chosen by position. */
export const onboardingSlides = list(or<OnboardingSlide | null>(slide, null));

/** The positions of the slides that the app shows. The editors' list has one more. */
const SHOWN = [0, 1, 2, 4];

/** The slides to show, each with its key; empty unless all of them are there. */
export function shownSlides(list: readonly (OnboardingSlide | null)[]) {
  const slides = SHOWN.flatMap((place) => {
    const slide = list[place];
    return slide ? { key: `screen${place + 1}`, ...slide } : [];
  });
  return slides.length === SHOWN.length ? slides : [];
}
