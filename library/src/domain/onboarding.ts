/** A slide of the introduction, as the shop's editors made it. */
export interface OnboardingSlide {
  title: string;
  text: string;
  image_light: string;
}

/** The editors' list has a slide more than the app shows. */
const SHOWN = [0, 1, 2, 4];

/** The slides to show of the editors' list, each with its key; none unless all of them are there. */
export function shownSlides(list: readonly (OnboardingSlide | null)[]) {
  const slides = SHOWN.flatMap((place) => {
    const slide = list[place];
    return slide ? { key: `screen${place + 1}`, ...slide } : [];
  });
  return slides.length === SHOWN.length ? slides : [];
}
