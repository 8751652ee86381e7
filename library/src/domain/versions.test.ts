import { expect, test } from 'vitest';
import { updates, updateVerdict } from './versions';

test.each([
  ['1.2.2', '1.2.3', '1.2.5', 'forced'],
  ['1.2.3', '1.2.3', '1.2.5', 'optional'],
  ['1.2.4', '1.2.3', '1.2.5', 'optional'],
  ['1.2.5', '1.2.3', '1.2.5', undefined],
  ['2.0', '1.9.9', '1.9.9', undefined],
  ['1.9.9', '2.0', '2.0', 'forced'],
  ['1.32.1340.99', '1.4.0', '1.32.1341', 'optional'],
  ['1.32.1340.99', '1.32.1340.100', '1.33', 'forced'],
  ['1.2', '1.2.0', '1.2.0.0', undefined],
  ['1.2.2', '1.2.3-beta', '', 'forced'],
  ['1.2.2', '', '1.2.3', 'optional'],
  ['1.2.2', undefined, '1.2.3', undefined],
  ['1.2.2', 'soon', '1.2.3', undefined],
])('the update for version %s, oldest supported %s, newest %s: %s', (version, least, newest, verdict) => {
  const limits = { minSupportedVersion: least, forceUpgradeVersion: newest };
  expect(updateVerdict(version, updates({ versions: { iOS: limits } }).versions.iOS)).toBe(verdict);
});
