import { expect, test } from 'vitest';
import { needed, record, text } from '../../domain/read';
import { ownedList } from './ownedList';

test('a list that an earlier version has stored unencrypted can be read, and is encrypted at the next change', async () => {
  localStorage.setItem('notes', JSON.stringify([{ owner: 'guest', note: 'old' }]));
  const notes = ownedList('notes', record({ owner: needed(text), note: needed(text) }));
  await notes.add({ owner: 'guest', note: 'new' });
  expect((await notes.own()).map(({ note }) => note)).toEqual(['new', 'old']);
  expect(localStorage.getItem('notes')).not.toMatch(/guest|old|new/);
});
