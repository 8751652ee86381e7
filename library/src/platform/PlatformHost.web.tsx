import { type ComponentProps, type MouseEvent, useId, useLayoutEffect, useRef } from 'react';
import { IS_IOS } from './device';
import './keyPresses.web';
import { answerDialog, cancelDialog, openDialogs, type PhoneDialog } from './dialogs.web';
import { dialogStyles } from './dialogStyles.web';
import { Overlays } from './Overlays';
import { changeSetting, switches, nameOf, availableSettings } from './phoneSettings.web';
import './presses.web';

/**
 * On an iPhone the cancel button comes first in a row of two, and last in a column. Android keeps the given
 * order.
 */
function inOrder({ buttons }: PhoneDialog) {
  if (!IS_IOS) return buttons;
  const cancel = buttons.filter(({ style }) => style === 'cancel');
  const others = buttons.filter(({ style }) => style !== 'cancel');
  return buttons.length === 2 ? [...cancel, ...others] : [...others, ...cancel];
}

function Settings() {
  const decided = switches.useValue();
  return availableSettings().map((setting) => (
    <label key={setting}>
      {nameOf(setting)}
      <input
        type="checkbox"
        role="switch"
        checked={decided[setting] === true}
        onChange={({ target }) => changeSetting(setting, target.checked)}
      />
    </label>
  ));
}

function Dialog({ dialog }: { dialog: PhoneDialog }) {
  const { title, message, content, buttons, isSettings } = dialog;
  const view = useRef<HTMLDialogElement>(null);
  const id = useId();

  // A modal <dialog> traps the focus, makes the rest of the page inert, and restores the focus when it is
  // closed.
  useLayoutEffect(() => {
    const element = view.current!;
    const { left, top, width, height } = element.parentElement!.getBoundingClientRect();
    const { borderRadius } = getComputedStyle(document.body);
    // Browsers set `right: 0`, which wins over `left` in Arabic.
    element.style.cssText = `left: ${left}px; right: auto; top: ${top}px; width: ${width}px; height: ${height}px; border-radius: ${borderRadius}`;
    element.showModal();
    return () => element.close();
  }, []);

  return (
    <dialog
      ref={view}
      role="alertdialog"
      className={IS_IOS ? 'phone-dialog ios' : 'phone-dialog android'}
      aria-labelledby={`${id}title`}
      aria-describedby={message && `${id}message`}
      onClick={({ target, currentTarget }: MouseEvent) => target === currentTarget && cancelDialog(dialog)}
      // On Android, the browser's back button first asks an open dialog to close.
      onCancel={(event) => {
        event.preventDefault();
        cancelDialog(dialog);
      }}
      // At a second press in a row, it closes the dialog without asking. If the app still needs an answer, the dialog has to be
      // on top again: it would lie below an open sheet.
      onClose={() => openDialogs.get().includes(dialog) && view.current?.showModal()}
      onKeyDown={(event) => event.key === 'Escape' && event.preventDefault()}
      onKeyUp={(event) => {
        event.stopPropagation(); // Otherwise a dialog of the screen behind it would handle the key too.
        if (event.key === 'Escape') cancelDialog(dialog);
      }}
    >
      <div dir="auto">
        <h2 id={`${id}title`}>{title}</h2>
        {message && <p id={`${id}message`}>{message}</p>}
        {content}
        {isSettings && <Settings />}
        <footer className={buttons.length > 2 ? 'column' : undefined}>
          {inOrder(dialog).map((button) => (
            <button
              key={button.text}
              type="button"
              className={button.style}
              onClick={() => answerDialog(dialog, button)}
            >
              {button.text}
            </button>
          ))}
        </footer>
      </div>
    </dialog>
  );
}

/** Shows the dialogs of the simulated phone inside its frame. */
export function PlatformHost(props: ComponentProps<typeof Overlays>) {
  const dialogs = openDialogs.useValue();
  return (
    <>
      <Overlays {...props} />
      {dialogs.length > 0 && (
        <div style={{ position: 'absolute', inset: 0, pointerEvents: 'none' }}>
          <style>{dialogStyles}</style>
          {dialogs.map((dialog) => (
            <Dialog key={dialog.id} dialog={dialog} />
          ))}
        </div>
      )}
    </>
  );
}
