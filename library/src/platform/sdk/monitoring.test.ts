import { expect, test, vi } from 'vitest';
import { monitoring } from './monitoring';

const sentEvents = vi.hoisted(() => [] as unknown[]);
vi.mock('./wire', () => ({
  sendEvent: (_service: string, name: string, data: object) => sentEvents.push([name, data]),
}));

test('presses are reported only after monitoring has started, and requests without the values in their URLs', () => {
  const press = vi.fn();
  monitoring.reportPresses('add', press)?.();
  expect(sentEvents).toEqual([]);

  monitoring.start({ trackInteractions: true, trackResources: true, trackErrors: false });
  sentEvents.length = 0;
  monitoring.reportPresses('add', press)?.();
  monitoring.reportPresses(undefined, press)?.();
  expect(press).toHaveBeenCalledTimes(3);
  monitoring.resource(
    'https://shop.example/rest/V1/customers/mona@example.com/otp/501234567?x=1',
    'GET',
    70,
    200,
  );
  expect(sentEvents).toEqual([
    ['press', { target: 'add' }],
    [
      'resource',
      { url: 'https://shop.example/rest/V1/customers/***/otp/***', method: 'GET', duration: 70, status: 200 },
    ],
  ]);
});
