const CHOICE = '[role="radio"], [role="checkbox"], [role="switch"]';
const STEPS: Record<string, number | undefined> = { ArrowDown: 1, ArrowUp: -1 };

/** The toolkit lets the keyboard press buttons only. Here the space bar chooses, and the arrows walk through one list. */
document.addEventListener('keydown', (event) => {
  const choice = event.target as HTMLElement;
  const step = STEPS[event.key];
  if (!choice.matches(CHOICE) || !(step || event.key === ' ')) return;
  event.preventDefault();
  if (!step) return choice.click();
  const choices = [...(choice.closest('[role="radiogroup"]')?.querySelectorAll<HTMLElement>(CHOICE) ?? [])];
  choices.at((choices.indexOf(choice) + step) % choices.length)?.focus();
});
