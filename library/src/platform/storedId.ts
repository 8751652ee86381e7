import { randomUUID } from './cipher';
import { report } from './failures';
import { storage } from './storage';

/** An identifier that is made when it is first asked for, and kept in this storage entry. */
export async function readOrCreateId(entry: string) {
  const id = (await storage.get(entry)) || randomUUID();
  await storage.set(entry, id).catch(report);
  return id;
}
