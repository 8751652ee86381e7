/** The rules for passwords, by the key of their text. */
const RULES = {
  minimum_8_characters: (text: string) => text.length >= 8,
  one_special_character: (text: string) => /[!-/:-@[-_{|}]/.test(text),
  one_number: (text: string) => /[0-9]/.test(text),
  no_spaces: (text: string) => !text.includes(' '),
};

export const passwordRules = (text: string) =>
  Object.entries(RULES).map(([key, holds]) => ({ key: key as keyof typeof RULES, holds: holds(text) }));

const fault =
  <TooShort extends string>(tooShort: TooShort) =>
  (text: string) => {
    if (passwordRules(text).every(({ holds }) => holds)) return undefined;
    return RULES.minimum_8_characters(text) ? 'password_does_not' : tooShort;
  };

/** The error of a password, as the key of its text. */
export const passwordFault = fault('the_password_is_too_short');
export const newPasswordFault = fault('your_password_must_have_at_least_8_characters');
