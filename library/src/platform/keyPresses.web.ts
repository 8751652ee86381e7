const CHOICE = '[role="radio"], [role="checkbox"], [role="switch"]';
const STEPS: Record<string, number | undefined> = { ArrowDown: 1, ArrowUp: -1 };

// react-native-web handles the keyboard for buttons only. This does it for radio buttons, checkboxes and switches: the
// space bar presses one, and the arrow keys move the focus through a group of radio buttons.
document.addEventListener('keydown', (event) => {
  const choice = event.target as HTMLElement;
  if (!choice.matches(CHOICE)) return;
  if (event.key === ' ') {
    event.preventDefault();
    return choice.click();
  }
  const step = STEPS[event.key];
  const group = choice.closest('[role="radiogroup"]');
  if (!step || !group) return; // Outside a group the arrows scroll the page.
  event.preventDefault();
  const choices = [...group.querySelectorAll<HTMLElement>(CHOICE)];
  choices.at((choices.indexOf(choice) + step) % choices.length)?.focus();
});

// react-native-web expects every link to be an <a> element, which the browser itself opens on Enter. This opens the
// other links. It listens in the capture phase, because react-native-web stops the event before it bubbles here.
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
