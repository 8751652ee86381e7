/** Divides a total into equal parts that add up to it. The first part includes the remainder. */
export function instalments(total: number, parts: number, decimals: number) {
  const smallest = 10 ** decimals;
  const units = Math.round(total * smallest);
  const each = Math.floor(units / parts);
  return Array.from({ length: parts }, (_, index) => (index ? each : units - each * (parts - 1)) / smallest);
}
