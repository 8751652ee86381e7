import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { t, type TextKey } from '../../i18n';
import { hasKeyboardOnScreen, hideKeyboard } from '../../platform/keyboard';
import { useAction } from '../useAction';
import type { Reachable } from './useReachable';

type Texts<Values, Text = string> = { [Name in keyof Values]?: Text };
type TextFields<Values> = {
  [Name in keyof Values]: Values[Name] extends string ? Name : never;
}[keyof Values];

/** The key of an error's text, and the number that it contains. */
type Fault = TextKey | readonly [TextKey, { count: number }];
function textOfFault(fault: Fault) {
  if (typeof fault === 'string') return t(fault);
  const text = t(...fault);
  // The number is appended to a text that ends with a blank.
  return text.endsWith(' ') ? text + fault[1].count : text;
}

interface Form<Values> {
  /** The initial values, in the order of the fields on the page. `set` can add more fields. */
  start: Values;
  /**
   * The values that the shop has stored. They count as valid even if the rules for new values are stricter. They can arrive
   * or change later: fields that the shopper hasn't changed are then updated.
   */
  storedValues?: Partial<Values>;
  /** The error of each field. */
  check: (values: Values) => Texts<Values, Fault>;
  /** Errors that are shown, but don't prevent the form from being sent. */
  advise?: (values: Values) => Texts<Values, Fault>;
  /** Sends the form. Returns the errors of the fields that the back end refuses. */
  send: (values: Values) => Promise<Texts<Values> | void>;
  /** The shopper may leave the form empty, so errors are shown only after an attempt to send it. */
  isOptional?: boolean;
  /** If sending fails, the reason is returned as `failure`. By default a toast shows it, but a sheet covers toasts. */
  keepsFailure?: boolean;
  /**
   * On phones the return key of the last field doesn't send the form, but only closes the keyboard: a number pad has no
   * other key for that. The shopper sends the form with its button.
   */
  isSentByButton?: boolean;
}

/** Milliseconds until a field can have the focus again after sending: Android unlocks it a moment after React. */
const UNLOCK_TIME = hasKeyboardOnScreen ? 100 : 0;

interface FieldOptions {
  minErrorLength?: number;
  isPassword?: boolean;
  onLeave?: () => void | Promise<void>;
}

/** Holds the values and errors of a form. An error is shown from when the shopper leaves the field until it is corrected. */
export function useForm<Values extends object>({
  start,
  storedValues = {},
  check,
  advise,
  send,
  isOptional,
  keepsFailure,
  isSentByButton,
}: Form<Values>) {
  type Name = keyof Values;
  const [values, setValues] = useState(start);
  /** The text that was typed last, with the blanks at its ends. Keyboards add such blanks, so `values` doesn't have them. */
  const [typed, setTyped] = useState<{ name: Name; text: string }>();
  const [leftFields, setLeftFields] = useState<Name[]>([]);
  const [refusals, setRefusals] = useState<{ values: Values; texts: Texts<Values> }[]>([]);
  const [failure, setFailure] = useState<string>();
  const { isRunning: isSending, run } = useAction(keepsFailure ? setFailure : undefined);
  const inputs = useRef<{ [Each in Name]?: Reachable | null }>({});
  /** The first field that the back end has refused. */
  const refused = useRef<Name>(undefined);

  const names = Object.keys(values) as Name[];
  const isTextField = (name: Name) => !!inputs.current[name]?.isFocused;
  /**
   * Only its ref tells whether a field is a text field, and refs are set after the first render. `useSyncExternalStore` calls
   * this function again then.
   */
  const lastTextField = () => names.findLast(isTextField) ?? names.at(-1);
  const last = useSyncExternalStore(() => () => {}, lastTextField, lastTextField);

  const faults = check(values);
  const faultOf = (name: Name) =>
    values[name] && values[name] === storedValues[name] ? undefined : faults[name];
  /** The back end's error for a field. It applies as long as all fields that were refused together are unchanged. */
  const refusalOf = (name: Name) =>
    refusals.findLast(
      ({ values: refused, texts }) =>
        name in texts && names.every((each) => !(each in texts) || refused[each] === values[each]),
    )?.texts[name];
  const isWrong = (name: Name) => !!faultOf(name) || refusalOf(name) !== undefined;

  function change(changes: Partial<Values>) {
    setValues((before) => ({ ...before, ...changes }));
    setLeftFields((before) =>
      before.filter((name) => !(name in changes) || (changes[name] && isWrong(name))),
    );
    setRefusals((before) =>
      before.filter(({ texts }) => !names.some((name) => name in texts && name in changes)),
    );
  }
  /** What is being sent can't be changed: the form may close afterwards, and the correction would be lost. */
  function set(changes: Partial<Values>) {
    if (!isSending) change(changes);
  }

  /** The stored values with which the fields were last updated. */
  const [followed, setFollowed] = useState(storedValues);
  const renewed = (Object.keys(storedValues) as Name[]).filter(
    (name) => storedValues[name] !== followed[name],
  );
  if (renewed.length) {
    const unchanged = renewed.filter((name) => values[name] === (followed[name] ?? ''));
    setFollowed(storedValues);
    change(Object.fromEntries(unchanged.map((name) => [name, storedValues[name]])) as Partial<Values>);
  }

  /**
   * Adds errors that the back end has found in the values of this render. They aren't shown if the shopper has changed one
   * of these fields during the request.
   */
  const refuse = (texts: Texts<Values>) => setRefusals((before) => [...before, { values, texts }]);

  const moveTo = (name?: Name) => name !== undefined && inputs.current[name]?.focus();

  // Waits until sending has ended: when the loader above the form closes, it gives the focus back to the button.
  useEffect(() => {
    const name = refused.current;
    if (isSending || name === undefined) return;
    refused.current = undefined;
    const timer = setTimeout(() => inputs.current[name]?.focus(), UNLOCK_TIME);
    return () => clearTimeout(timer);
  }, [isSending]);

  async function submit() {
    setLeftFields(names);
    setTyped(undefined); // Screen readers speak an error in the field that has the focus.
    // On phones a press leaves the focus in its field. Giving it to the same field again wouldn't scroll there.
    hideKeyboard();
    if (names.some(isWrong)) return void moveTo(names.find(isWrong));
    await run(async () => {
      setFailure(undefined);
      const texts = await send(values);
      if (!texts) return;
      refuse(texts);
      refused.current = names.find((name) => name in texts);
    });
  }

  function errorOf(name: Name) {
    const fault = leftFields.includes(name) && (faultOf(name) ?? advise?.(values)[name]);
    return refusalOf(name) ?? (fault ? textOfFault(fault) : undefined);
  }

  /**
   * The props of a text field. `onLeave` runs when the shopper leaves it. From a length of `minErrorLength` on, its error is
   * shown while the shopper is still typing. A password keeps the blanks at its ends, and shows no error when the shopper
   * leaves it empty.
   */
  function field<Field extends TextFields<Values>>(
    name: Field,
    { minErrorLength = Infinity, isPassword, onLeave }: FieldOptions = {},
  ) {
    const leave = () => !isOptional && setLeftFields((before) => [...before, name]);
    return {
      value:
        typed?.name === name && typed.text.trim() === values[name] ? typed.text : (values[name] as string),
      error: errorOf(name),
      isValid: leftFields.includes(name) && !isWrong(name),
      isCheckedAtOnce: minErrorLength === 1 && typed?.name === name,
      readOnly: isSending,
      ref: (input: Reachable | null) => {
        inputs.current[name] = input;
      },
      onChangeText(text: string) {
        setTyped({ name, text });
        set({ [name]: isPassword ? text : text.trim() } as Partial<Values>);
        if (text.length >= minErrorLength) leave();
      },
      onBlur() {
        if (!isPassword || values[name]) leave();
        void onLeave?.();
      },
      blurOnSubmit: false,
      returnKeyType: name === last ? ('done' as const) : ('next' as const),
      onSubmitEditing() {
        const next = names.slice(names.indexOf(name) + 1).find(isTextField);
        if (next) moveTo(next);
        else if (isSentByButton && hasKeyboardOnScreen) hideKeyboard();
        else void submit();
      },
    };
  }

  const isValid = !names.some(isWrong);
  /** The props of the button that sends the form. */
  const button = { isActive: isValid, disable: !isValid, isBusy: isSending, onPress: submit };

  return {
    values,
    set,
    /** Returns to the initial values. */
    clear: () => change(start),
    refuse,
    submit,
    isSending,
    failure,
    isValid,
    field,
    errorOf,
    button,
  };
}
