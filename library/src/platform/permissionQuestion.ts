let asked = 0;

/** Whether the phone is asking the shopper for a permission. */
export const isAskingPermission = () => asked > 0;

/** Returns the answer to the phone's question for a permission. Until then `isAskingPermission` returns true. */
export function whileAskingPermission<Answer>(question: Promise<Answer>) {
  asked += 1;
  return question.finally(() => {
    asked -= 1;
  });
}
