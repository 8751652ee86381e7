import { linesOf, type Player, type PaymentChoice } from '.';

/**
 * Plays a sensible shopper, who goes on until the bag is ordered and pays in one of these ways. Returns whether that was
 * possible.
 */
export async function finish(player: Player, ...paymentChoices: PaymentChoice[]) {
  let choices = 0;
  let hasLookedAgain = false;
  /**
   * While the shop needs a minute for the order, who has paid on a page goes back to it once, before saying that nothing was
   * paid there.
   */
  async function looksAgain(title: string) {
    if (hasLookedAgain || !player.hasSlowOrders || title !== player.app.t('payment_open')) return false;
    hasLookedAgain = (await player.payments()).some(({ order }) => !order);
    return hasLookedAgain;
  }
  for (let press = 0; press < 20; press++) {
    const { app, front, dialog } = player;
    // The first button of the phone's payment sheet closes it, and the last one pays.
    if (dialog) player.answer(dialog.content || (await looksAgain(dialog.title)) ? -1 : 0);
    else if (front === 'payment') player.answerBank('paid');
    else if (front === 'confirmation') player.goBack();
    else if (!app.getCartItems().length) return true;
    else if (front === 'shop') player.goToCheckout();
    else if (choices && player.isReady) player.complete();
    else {
      player.choose(paymentChoices[choices++ % paymentChoices.length]);
      player.tryAgain();
    }
    await player.advanceTime(15_000);
  }
  return false;
}

/**
 * Lists what is wrong with the orders and the payments. The list is empty if each payment belongs to an order that the
 * shopper has agreed to and has seen. `isLater` means that the app has been started again since. It then shows the
 * confirmations that could not be loaded before, so all of them must have loaded.
 */
export async function problemsOf(player: Player, isLater = false) {
  const { app, agreed, notices, confirmed } = player;
  /** Whether the shopper has read the text after more than `taken` payments. */
  const hasRead = (text: string, taken = 0) =>
    notices.some((one) => !one.isUnread && one.text.includes(text) && one.paymentCount > taken);
  const [orders, payments] = [await player.orders(), await player.payments()];
  const faults = await player.differences();
  for (const { id, customer, total, points, lines, store, address } of orders) {
    const order = `order ${id} of ${total}`;
    const views = confirmed.filter(({ orderId }) => orderId === id);
    const isSeen =
      views.some(({ isLoaded }) => isLoaded || !isLater) || hasRead(app.t('order_look_for_email'), -1);
    if (!isSeen) faults.push(`the shopper has not seen ${order}`);
    if (customer && views.some((view) => view.customer !== customer))
      faults.push(`a stranger has seen ${order}`);
    const ordered = {
      lines: linesOf(lines),
      total,
      byPoints: points.paid,
      place: store ?? `${address.street}`,
    };
    const known = agreed.map((agreement) => JSON.stringify(agreement));
    if (!known.includes(JSON.stringify(ordered))) {
      faults.push(`nobody has agreed to ${order}: ${JSON.stringify(ordered)}, but to ${known.join()}`);
    }
  }
  for (const { orderId } of confirmed)
    if (!orders.some(({ id }) => id === orderId))
      faults.push(`the old order ${orderId} is shown as a new one`);
  const isUnusable = ({ text }: (typeof notices)[number]) => text.includes(app.t('payment_unusable'));
  const isMisled = ({ text, hasPaid }: (typeof notices)[number], place: number) =>
    hasPaid &&
    (/declined/.test(text) || text.includes(app.t('order_not_placed'))) &&
    !notices.slice(0, place).some(isUnusable);
  if (notices.some(isMisled)) faults.push('who has paid reads that it has failed');
  const isHalfTold = ({ text, hasPaid }: (typeof notices)[number]) =>
    hasPaid && text.includes(app.t('bag_changed')) && !text.includes(app.t('payment_made'));
  if (notices.some(isHalfTold)) faults.push('who has paid reads only that the bag has changed');
  for (const amount of player.overcharged) faults.push(`a page asks for an outdated ${amount}`);
  if (player.hasSecondCode) faults.push('the bank sends another code while the shopper types the first one');
  if (player.hasReadWrongExpiry) faults.push('the shopper reads that a bag has expired which has not');
  const toldByMail = notices.filter(
    ({ text, isUnread }) => !isUnread && text.includes(app.t('order_look_for_email')),
  );
  // The first of these notices needs one order without a confirmation, the second needs two, and so on.
  if (!player.isOrderUncertain && toldByMail.some(({ unconfirmedCount }, place) => unconfirmedCount <= place))
    faults.push('the shopper reads of an order that nobody has placed');
  const isDenied = ({ text, unconfirmedCount }: (typeof notices)[number]) =>
    text.includes(app.t('order_not_placed')) && unconfirmedCount > toldByMail.length;
  if (notices.some(isDenied)) faults.push('the shopper reads that a placed order was not placed');
  for (const [place, { amount, order }] of payments.entries()) {
    const paid = orders.find(({ id }) => id === order);
    // The shop tells guests only by e-mail whether their order was placed.
    const isTold = hasRead(app.t('payment_unusable'), place) || hasRead(app.t('order_look_for_email'), place);
    if (!paid && !isTold) faults.push(`${amount} was taken for nothing, unsaid`);
    if (paid && amount !== Number((paid.total - paid.points.paid).toFixed(3)))
      faults.push(`${amount} was taken for ${paid.total}`);
  }
  return faults;
}
