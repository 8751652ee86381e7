import { randomUUID } from './cipher';
import { report } from './failures';
import { storage } from './storage';

/** Returns the identifier in this storage entry. The first call creates it. */
export async function readOrCreateId(entry: string) {
  const id = (await storage.get(entry)) || randomUUID();
  await storage.set(entry, id).catch(report);
  return id;
}
