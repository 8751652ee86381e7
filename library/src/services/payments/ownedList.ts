import { json, list, type Reader } from '../../domain/read';
import { report } from '../../platform/failures';
import { inTurn } from '../../platform/inTurn';
import { encryptedStorage } from '../../platform/encryptedStorage';
import { getOwner, isOwn } from '../../state/login';

/**
 * A stored list in which each entry belongs to a shopper. A copy in memory keeps the entries when the storage fails. The
 * tabs of a browser share the list, so each change first reads what is stored.
 */
export function ownedList<Entry extends { owner: string }>(key: string, read: Reader<Entry>) {
  const readAll = json(list(read));
  let known = '[]';
  let isStored = true;
  const load = async () => readAll(isStored ? await encryptedStorage.get(key, known) : known) ?? [];
  const change = (edit: (entries: Entry[]) => Entry[]) =>
    inTurn(key, async () => {
      const entries = edit(await load()).map((entry) =>
        isOwn(entry) ? { ...entry, owner: getOwner() } : entry,
      );
      known = JSON.stringify(entries);
      isStored = await (
        entries.length ? encryptedStorage.set(key, known) : encryptedStorage.remove(key)
      ).then(
        () => true,
        (failure) => {
          report(failure);
          return false;
        },
      );
    });
  const update = (isMeant: (entry: Entry) => boolean, changes: Partial<Entry>) =>
    change((entries) => entries.map((entry) => (isMeant(entry) ? { ...entry, ...changes } : entry)));
  /** The newest first. */
  const all = () => inTurn(key, load);
  return {
    all,
    /** Those of the present shopper. */
    own: async () => (await all()).filter(isOwn),
    change,
    add: (entry: Entry) => change((entries) => [entry, ...entries]),
    remove: (isMeant: (entry: Entry) => boolean) =>
      change((entries) => entries.filter((entry) => !isMeant(entry))),
    update,
    /**
     * To be called after a sign-in: like every change, this makes a guest's entries the customer's. They stay the customer's
     * after a sign-out.
     */
    takeOver: () => change((entries) => entries),
  };
}
