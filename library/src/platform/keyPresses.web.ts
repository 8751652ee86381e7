const CHOICE = '[role="radio"], [role="checkbox"], [role="switch"]';
const STEPS: Record<string, number | undefined> = { ArrowDown: 1, ArrowUp: -1 };

// react-native-web handles the keyboard for buttons only: space selects an option, and the arrows move through its group.
document.addEventListener('keydown', (event) => {
  const choice = event.target as HTMLElement;
  const step = STEPS[event.key];
  if (!choice.matches(CHOICE) || !(step || event.key === ' ')) return;
  event.preventDefault();
  if (!step) return choice.click();
  const choices = [...(choice.closest('[role="radiogroup"]')?.querySelectorAll<HTMLElement>(CHOICE) ?? [])];
  choices.at((choices.indexOf(choice) + step) % choices.length)?.focus();
});

// It takes links for <a> elements, which the browser itself opens on Enter, and stops the event before it bubbles here.
document.addEventListener(
  'keydown',
  (event) => {
    const link = event.target as HTMLElement;
    if (event.key !== 'Enter' || event.repeat || !link.matches('[role="link"]:not(a)')) return;
    event.preventDefault();
    link.click();
  },
  true,
);
