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

/** Puts the elements of a list's rows in the order in which the shopper sees them. */
function sortRows(list: HTMLElement) {
  const top = (row: HTMLElement) => parseFloat(row.style.top);
  const elements = [...list.children] as HTMLElement[];
  const rows = [...elements].sort((one, other) => top(one) - top(other));
  if (rows.every((row, index) => row === elements[index])) return;
  // The row with the focus would lose it if it were moved. So the others are moved around it.
  const still = rows.find((row) => row.contains(document.activeElement)) ?? rows[0];
  const index = rows.indexOf(still);
  still.before(...rows.slice(0, index));
  still.after(...rows.slice(index + 1));
}

// The Tab key follows the order of the elements. But long lists reuse the elements of rows that were scrolled away, so the key
// would skip products and soon leave the list.
document.addEventListener(
  'keydown',
  ({ key }) => {
    if (key !== 'Tab') return;
    const rows = [...document.querySelectorAll('[data-row]')];
    new Set(rows.map((row) => row.parentElement!)).forEach(sortRows);
  },
  true,
);
