import { expect, test, vi } from 'vitest';

const request = vi.hoisted(() => vi.fn());
vi.mock('expo-application', () => ({ applicationName: 'Mirel' }));
vi.mock('expo-notifications', () => ({
  AndroidImportance: {},
  getPermissionsAsync: async () => ({ granted: false }),
  requestPermissionsAsync: request,
  setNotificationChannelAsync: async () => null,
}));

const { requestNotifications } =
  await vi.importActual<typeof import('./notifications')>('./notifications.ts');

test('Android asks whether the shop may send messages until the shopper has answered', async () => {
  const closed = { granted: false, canAskAgain: false }; // The shopper has pressed beside the question.
  const refused = { granted: false, canAskAgain: true };
  request.mockResolvedValueOnce(closed).mockResolvedValue(refused);
  for (let start = 0; start < 4; start += 1) expect(await requestNotifications()).toBe(false);
  expect(request).toHaveBeenCalledTimes(2);
});
