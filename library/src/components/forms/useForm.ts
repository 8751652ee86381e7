import { useRef, useState } from 'react';
import { messageOf } from '../../api/call';
import { HttpFailure } from '../../api/http';
import { t, type TextKey } from '../../i18n';
import { report } from '../../platform/failures';
import { hideKeyboard } from '../../platform/keyboard';
import { showToast } from '../../platform/toast';

type Texts<Values, Text = string> = { [Name in keyof Values]?: Text };
type TextFields<Values> = {
  [Name in keyof Values]: Values[Name] extends string ? Name : never;
}[keyof Values];

interface Form<Values> {
  /** What the fields hold at first, in the order in which they stand on the page. */
  start: Values;
  /** What is wrong with each field, as the key of the text that says so. */
  check: (values: Values) => Texts<Values, TextKey>;
  /** Ends when the back end has answered: with its words on each field that it refuses. */
  send: (values: Values) => Promise<Texts<Values> | void>;
}

/** Owns what the shopper fills in. What is wrong with a field shows once it was left, and then until it is mended. */
export function useForm<Values extends object>({ start, check, send }: Form<Values>) {
  type Name = keyof Values;
  const [values, setValues] = useState(start);
  const [left, setLeft] = useState<Name[]>([]);
  const [refusals, setRefusals] = useState<{ values: Values; texts: Texts<Values> }[]>([]);
  const [isSending, setSending] = useState(false);
  const isBusy = useRef(false);
  const inputs = useRef<{ [Each in Name]?: { focus: () => void } | null }>({});

  const names = Object.keys(start) as Name[];
  const faults = check(values);
  /** Counts as long as all that was refused together stands as it was. */
  const refusalOf = (name: Name) =>
    refusals.findLast(
      ({ values: refused, texts }) =>
        name in texts && names.every((each) => !(each in texts) || refused[each] === values[each]),
    )?.texts[name];
  const isWrong = (name: Name) => !!faults[name] || refusalOf(name) !== undefined;

  function set(changes: Partial<Values>) {
    setValues((before) => ({ ...before, ...changes }));
    setLeft((before) => before.filter((name) => !(name in changes) || (changes[name] && isWrong(name))));
    setRefusals((before) =>
      before.filter(({ texts }) => !names.some((name) => name in texts && name in changes)),
    );
  }

  /** Also for what is asked while the shopper goes on. It concerns the values as they were then. */
  const refuse = (texts: Texts<Values>) => setRefusals((before) => [...before, { values, texts }]);

  const moveTo = (name?: Name) => name !== undefined && inputs.current[name]?.focus();

  async function submit() {
    setLeft(names);
    if (names.some(isWrong)) return void moveTo(names.find(isWrong));
    if (isBusy.current) return;
    isBusy.current = true;
    setSending(true);
    hideKeyboard();
    try {
      const texts = await send(values);
      if (!texts) return;
      refuse(texts);
      moveTo(names.find((name) => name in texts));
    } catch (failure) {
      if (!(failure instanceof HttpFailure)) report(failure);
      showToast(messageOf(failure) ?? t('something_went_wrong'));
    } finally {
      isBusy.current = false;
      setSending(false);
    }
  }

  function errorOf(name: Name) {
    const fault = left.includes(name) && faults[name];
    return refusalOf(name) ?? (fault ? t(fault) : undefined);
  }

  /** What a text field needs. */
  function field<Field extends TextFields<Values>>(name: Field, { isJudgedWhileTyping = false } = {}) {
    const leave = () => setLeft((before) => [...before, name]);
    return {
      value: values[name] as string,
      error: errorOf(name),
      isValid: left.includes(name) && !isWrong(name),
      ref: (input: { focus: () => void } | null) => {
        inputs.current[name] = input;
      },
      onChangeText(text: string) {
        set({ [name]: text } as Partial<Values>);
        if (isJudgedWhileTyping && text) leave();
      },
      onBlur: leave,
      blurOnSubmit: false,
      onSubmitEditing() {
        const next = names.slice(names.indexOf(name) + 1).find((each) => inputs.current[each]);
        if (next) moveTo(next);
        else void submit();
      },
    };
  }

  const isValid = !names.some(isWrong);
  /** What the button needs that sends the form. */
  const button = { isActive: isValid, disable: !isValid, isBusy: isSending, onPress: submit };

  return { values, set, refuse, submit, isSending, isValid, field, errorOf, button };
}
