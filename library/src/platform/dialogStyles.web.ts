const styles = `
.phone-dialog {
  position: fixed; margin: 0; padding: 0; border: 0; max-width: none; max-height: none;
  display: grid; place-items: center; color-scheme: light dark; pointer-events: auto;
  background: rgb(0 0 0 / 0.4); animation: phone-dialog 0.15s;
}
@keyframes phone-dialog { from { opacity: 0 } }
.phone-dialog::backdrop { background: none }
.phone-dialog > div { box-sizing: border-box; max-height: 90%; overflow: auto }
.phone-dialog h2, .phone-dialog p { margin: 0; white-space: pre-line; overflow-wrap: anywhere }
.phone-dialog label { display: flex; align-items: center; justify-content: space-between; min-height: 44px; font-size: 16px }
.phone-dialog input { appearance: none; margin: 0; width: 44px; height: 26px; border-radius: 13px; background: light-dark(#c4c4cc, #5b5b63) }
.phone-dialog input::before { content: ''; display: block; width: 22px; height: 22px; margin: 2px; border-radius: 50%; background: #fff }
.phone-dialog input:checked { background: light-dark(#3b5ba9, #6f8fe0) }
.phone-dialog input:checked::before { margin-inline-start: 20px }
.phone-dialog button { border: 0; background: none; font: inherit; white-space: nowrap; cursor: pointer }
.phone-dialog button:focus-visible { outline: 2px solid; outline-offset: -4px }

.android > div {
  width: min(312px, 86%); padding: 24px; border-radius: 28px;
  font: 14px/20px Roboto, system-ui, sans-serif;
  background: light-dark(#f3f3f8, #2b2b31); color: light-dark(#45464f, #c5c6d0);
}
.android h2 { font-size: 20px; line-height: 28px; font-weight: 400; color: light-dark(#1a1b21, #e3e2e9) }
.android p, .android label { margin-top: 16px }
.android footer { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 0 8px; margin-top: 20px }
.android button { min-height: 40px; padding: 0 12px; border-radius: 20px; font-weight: 500; color: light-dark(#3b5ba9, #b1c5ff) }
.android button:hover { background: rgb(128 128 160 / 0.15) }

.ios > div {
  width: 270px; padding-top: 19px; border-radius: 14px; text-align: center;
  font: 13px/18px -apple-system, system-ui, sans-serif;
  background: light-dark(#f5f5f7, #252527); color: light-dark(#000, #fff);
}
.ios h2, .ios p, .ios label { margin: 0 16px }
.ios h2 { font-size: 17px; line-height: 22px; font-weight: 600 }
.ios p { margin-top: 2px }
.ios footer { display: flex; flex-wrap: wrap; gap: 1px; margin-top: 19px; padding-top: 1px; background: light-dark(#cfcfd4, #444446) }
.ios button { flex: 1 0 calc(50% - 1px); min-height: 44px; font-size: 17px; background: light-dark(#f5f5f7, #252527); color: light-dark(#007aff, #0a84ff) }
.ios .column button { flex-basis: 100% }
.ios button.cancel { font-weight: 600 }
.ios button.destructive { color: light-dark(#ff3b30, #ff453a) }
.ios input:checked { background: #34c759 }
`;

/** Safari before version 17.5 ignores colours with `light-dark()`. */
const hasLightDark = !!globalThis.CSS?.supports('color', 'light-dark(#000, #fff)');

/** The styles of Android and iPhone dialogs, for light and dark mode. */
export const dialogStyles = hasLightDark ? styles : styles.replace(/light-dark\((#\w+), #\w+\)/g, '$1');
