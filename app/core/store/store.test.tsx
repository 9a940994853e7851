/*
 * Tests how slices are stored, restored and merged between tabs, then the bounds of some reducers,
 * the snackbar and alert queues and the feature flags. Three slices that differ only in their
 * options, drafts, style and search, stand for personal, shared and transient state. Each test
 * begins with empty storage, a reset store and fake timers. In the storage tests
 * persistor.restore() has run before the test body, and restart() plays a new launch.
 */
import type { UserRecord } from '@protocol';
import type { PayloadAction } from '@reduxjs/toolkit';
import { resetStore } from '@test/store';
import { act, renderHook } from '@testing-library/react';

import { AppDefaults } from '@/core/base/AppDefaults';

import {
  AlertQueue,
  appBadgeActions,
  appStore,
  coreStateActions,
  createStateSlice,
  NativeAlert,
  persistor,
  registerSlices,
  settingsStateActions,
  Snackbar,
  StoreProvider,
  useFeatures,
  userActions,
} from '.';
import { data } from './slices/data';

/** Where earlier versions kept the whole state. */
const TOGETHER = 'state/tuvo-state';
/**
 * Gives '' for an entry that is absent, so that a test can compare it as text. A personal slice is
 * found under its plain name only while nobody is logged in; see 'drafts anna' below.
 */
const stored = (name: string) => localStorage.getItem(`state/${name}`) ?? '';

const createNotes = (name: string, options: { persisted?: boolean; personal?: boolean }) =>
  createStateSlice({
    name,
    ...options,
    initialState: { note: undefined as unknown },
    reducers: { write: (_, { payload }: PayloadAction<unknown>) => ({ note: payload }) },
  });

const drafts = createNotes('drafts', { persisted: true, personal: true });
const style = createNotes('style', { persisted: true });
const search = createNotes('search', {});
// Has to come before the first persistor.restore(): a persisted slice that is registered later is
// refused with an error.
registerSlices(drafts, style, search);

const { dispatch, getState } = appStore;
/**
 * The order is that of every expected triple below: personal, shared, transient. The third is
 * undefined after each restart, as search is not persisted.
 */
const notes = () => [drafts, style, search].map((slice) => slice.select(getState()).note);
const writeAll = (note: unknown) =>
  [drafts, style, search].map(({ actions }) => dispatch(actions.write(note)));
const logIn = (_id: string, more = {}) =>
  dispatch(userActions.setUser({ _id, ...more } as UserRecord));

beforeEach(() => {
  jest.useFakeTimers();
  localStorage.clear();
  resetStore();
});

describe('the stored state', () => {
  let stop: () => void;
  beforeEach(() => void (stop = persistor.restore()));
  afterEach(() => {
    stop();
    jest.restoreAllMocks();
  });

  // Stops the running persistence, empties the memory and restores from storage. With `together`
  // the storage first holds nothing but that one old value; it is cleared after stop(), so that
  // nothing written until then is left beside it.
  function restart(together?: string) {
    stop();
    if (together !== undefined) {
      localStorage.clear();
      localStorage.setItem(TOGETHER, together);
    }
    resetStore();
    stop = persistor.restore();
  }

  test('brings back the persisted slices, with their dates, also after a logout wiped the defaults', () => {
    // Holds a Date and a text that looks like one. Each must come back as what it was, so reviving
    // by the look of a string would fail here.
    const note = { at: new Date(5), text: '2026-01-01T00:00:00.000Z' };
    writeAll(note);
    persistor.flush();
    AppDefaults.clearPersonal();
    restart();
    expect(notes()).toEqual([note, note, undefined]);
  });

  test('brings back every loaded page of a list', () => {
    const items = [...'abcde'].map((_id) => ({ _id }));
    const entry = { items, total: 5, timestamp: 0 };
    // Nothing is flushed before the restart, so a change that is still waiting must survive it
    // too.
    dispatch(data.actions.setData({ cacheName: 'Letters', entry }));
    restart();
    expect(getState().data.Letters).toEqual(entry);
  });

  // A browser sends the storage event only to the other tabs, so here it is sent by hand. It
  // carries the key alone; the new value has to be read from the storage.
  function storeElsewhere(name: string, value: object) {
    localStorage.setItem(`state/${name}`, JSON.stringify(value));
    window.dispatchEvent(new StorageEvent('storage', { key: `state/${name}` }));
  }

  test('is taken over from an earlier version, in which it was one value', () => {
    restart(JSON.stringify({ drafts: { note: 'kept' } }));
    expect(notes()).toEqual(['kept', undefined, undefined]);
    expect([localStorage.getItem(TOGETHER), stored('drafts')]).toEqual([null, '{"note":"kept"}']);
  });

  // In both cases this tab's notes win over 'older'. Only the user differs: anna stays logged in,
  // while kari against anna leaves no user at all.
  test.each([
    ['the same person', 'anna', 'anna'],
    ['somebody else, so that nobody knows whose login it is', 'kari', undefined],
  ])('holds against an open tab of an earlier version, in which is %s', (_, _id, userId) => {
    logIn('anna');
    writeAll('own');
    const older = { user: { _id }, lastUserId: _id, drafts: { note: 'older' } };
    storeElsewhere('tuvo-state', older);
    expect(localStorage.getItem(TOGETHER)).toBeNull();

    // This time no event tells of the old value, so the restart has to find and remove it. The
    // second restart shows that the outcome was itself stored.
    localStorage.setItem(TOGETHER, JSON.stringify(older));
    restart();
    expect(localStorage.getItem(TOGETHER)).toBeNull();
    restart();
    expect([getState().user?._id, ...notes()]).toEqual([userId, 'own', 'own', undefined]);
  });

  // Broken JSON, a value that is no object, and an object with an unknown name and a transient
  // slice. Neither of the last two may reach the state.
  test.each(['{"drafts":', 'null', '{"gone":1,"search":{"note":1}}'])(
    'starts afresh from %s',
    (together) => {
      restart(together);
      expect(notes()).toEqual([undefined, undefined, undefined]);
      expect(getState()).not.toHaveProperty('gone');
    },
  );

  // Values of a shape that the slice cannot use, such as an object for the array of seenItems or a
  // word for the number of avatarCheck. One bad slice falls back to its very initial value and
  // must not cost drafts its note.
  test.each([
    ['data', null],
    ['seenItems', { 0: 'a' }],
    ['measure', {}],
    ['avatarCheck', 'today'],
  ] as const)('drops %s when it was stored as %j, and keeps the rest', (name, value) => {
    const initial = getState()[name];
    restart(JSON.stringify({ [name]: value, drafts: { note: 'kept' } }));
    expect(getState()[name]).toBe(initial);
    expect(drafts.select(getState()).note).toBe('kept');
  });

  test('holds from the first start on when that was', () => {
    // No change and no timer came before this: the initial moment is stored by the restore itself.
    // Otherwise every start would begin with a new one.
    expect(stored('avatarCheck')).toBe(String(getState().avatarCheck));
  });

  test('is whole again once there is room again', () => {
    // Storage methods live on the prototype, so the spy is set there. The write fails as it does
    // when the quota is used up.
    const write = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
      throw new DOMException('Full', 'QuotaExceededError');
    });
    dispatch(drafts.actions.write('unsent'));
    persistor.flush();
    write.mockRestore();
    // Only style changes now, yet drafts must be written too: a failed write stays due until a
    // later one succeeds.
    dispatch(style.actions.write('other'));
    persistor.flush();
    expect(stored('drafts')).toContain('unsent');
  });

  test('stays away after a purge until something changes, and then is back whole', () => {
    writeAll('kept');
    persistor.flush();
    persistor.purge();
    restart();
    expect(notes()).toEqual([undefined, undefined, undefined]);
    writeAll('kept');
    persistor.purge();
    // Only drafts changes after the purge, but style has to return as well, because the purge
    // removed its entry while the memory still held 'kept'.
    dispatch(drafts.actions.write('new'));
    restart();
    expect(notes()).toEqual(['new', 'kept', undefined]);
  });

  test('is written once a second at most, and not for transient slices', () => {
    const write = jest.spyOn(Storage.prototype, 'setItem');
    // Thirty steps of 100 ms make 3000 ms, with writes at 1000, 2000 and 3000. The last holds step
    // 29, which was dispatched at 2900. The change of search adds none in the five seconds that
    // follow.
    for (let step = 0; step < 30; step++) {
      dispatch(drafts.actions.write(step));
      jest.advanceTimersByTime(100);
    }
    dispatch(search.actions.write('typed'));
    jest.advanceTimersByTime(5000);
    expect(write).toHaveBeenCalledTimes(3);
    expect(stored('drafts')).toBe('{"note":29}');
  });

  test('is not written while it is put off, and then is', () => {
    dispatch(drafts.actions.write('waiting'));
    // Each postpone() comes before the second is over and starts it again, so nothing is written
    // in 3000 ms. The write follows 1000 ms after the last one.
    for (let step = 0; step < 30; step++) {
      jest.advanceTimersByTime(100);
      persistor.postpone();
    }
    expect(stored('drafts')).not.toContain('waiting');
    jest.advanceTimersByTime(1000);
    expect(stored('drafts')).toContain('waiting');
  });

  test('is written at once on leaving the foreground', () => {
    dispatch(drafts.actions.write('unsent'));
    // No timer is advanced here, so the write must happen within the event. The afterEach hook
    // gives the real getter back.
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
    document.dispatchEvent(new Event('visibilitychange'));
    expect(stored('drafts')).toContain('unsent');
  });

  test('holds what each tab has changed, and nothing that one of them has taken out', () => {
    const { setAssistant } = coreStateActions;
    ['both', 'taken out'].forEach((key) => dispatch(setAssistant(key)));
    writeAll('old');
    persistor.flush();

    // Both tabs start from 'both' and 'taken out'. This one adds 'own'; the other adds 'theirs'
    // and drops 'taken out'. A plain union would bring the dropped key back, so the merge must
    // know what was stored before. Of drafts and style, each keeps the note of the tab that
    // changed it.
    dispatch(setAssistant('own'));
    dispatch(drafts.actions.write('own'));
    storeElsewhere('assistants', { both: true, theirs: true });
    storeElsewhere('style', { note: 'theirs' });
    expect(getState().assistants).toEqual({ both: true, own: true, theirs: true });
    persistor.flush();
    expect(JSON.parse(stored('assistants'))).toEqual(getState().assistants);
    expect([stored('drafts'), stored('style')]).toEqual(['{"note":"own"}', '{"note":"theirs"}']);
  });

  test('of one person stays apart from what a tab that has slept still stores of the last', () => {
    logIn('anna');
    writeAll('of Anna');
    persistor.flush();
    // With a user, a personal slice is stored under its name and the user's id. Kari's login
    // removes Anna's entry; below it is put back as a late tab would, and the restart must remove
    // it again. style is not personal and keeps its note.
    const late = stored('drafts anna');
    logIn('kari');
    persistor.flush();
    expect([late, stored('drafts anna')]).toEqual(['{"note":"of Anna"}', '']);

    localStorage.setItem('state/drafts anna', late);
    restart();
    expect([notes(), stored('drafts anna')]).toEqual([[undefined, 'of Anna', undefined], '']);
  });

  test('refuses a persisted slice that has missed the restore', () => {
    expect(() => registerSlices(createNotes('late', { persisted: true }))).toThrow('"late"');
  });

  // The logout alone leaves the personal slices in place; the next login decides. Anna finds her
  // notes and her switch again, whereas Kari gets only the shared style, and a push setting that
  // is absent.
  test.each([
    ['anna', ['kept', 'kept', undefined], false],
    ['kari', [undefined, 'kept', undefined], undefined],
  ])("after Anna's logout and a restart, %s logs in", (next, expected, setting) => {
    logIn('anna');
    writeAll('kept');
    dispatch(settingsStateActions.setSettings('push', false));
    dispatch(userActions.clearUser());
    restart();
    logIn(next);
    expect(notes()).toEqual(expected);
    expect(getState().settings.push).toBe(setting);
  });
});

test('histories and counts keep their bounds', () => {
  const { setConnected, setDisconnected, setSeenItems } = coreStateActions;
  // The second setConnected of a round repeats the state and adds no entry, nor does the very
  // first setDisconnected. The other changes exceed five, and the oldest fall out.
  for (let round = 0; round < 4; round++) {
    [setDisconnected(), setConnected(), setConnected()].forEach(dispatch);
  }
  expect(getState().connection.map(({ state }) => state)).toEqual([true, false, true, false, true]);

  const ids = Array.from({ length: 150 }, (_, index) => String(index));
  dispatch(setSeenItems({ items: ids }));
  // Of 150 ids the last hundred stay, '50' to '149'. '60' is among them and keeps its place, so
  // adding it again pushes nothing out.
  dispatch(setSeenItems({ items: ['60'] }));
  expect(getState().seenItems).toEqual(ids.slice(50));

  dispatch(appBadgeActions.decreaseThreads());
  expect(getState().appBadge.threads).toBe(0);
});

test('snackbars of one instant leave one by one and tell their requester once', () => {
  const onDismiss = jest.fn();
  // The fake clock stands still, so the keys must differ without help from the time. The empty
  // body is never queued, and an Error is shown by its message.
  Snackbar.add({ body: 'Saved', onDismiss });
  Snackbar.add({ body: new Error('Failed'), variant: 'Error' });
  Snackbar.add({ body: '' });

  const key = getState().snackbar[0]!.key;
  Snackbar.dismiss(key);
  Snackbar.dismiss(key);
  expect(onDismiss).toHaveBeenCalledTimes(1);
  expect(getState().snackbar).toMatchObject([{ body: 'Failed', variant: 'Error', duration: 4000 }]);
});

test('a failure that is said again shows once', () => {
  Snackbar.clear();
  Snackbar.add({ body: 'Not valid', variant: 'Error', key: 'first' });
  Snackbar.add({ body: 'Saved' });
  // The same body and variant replace the earlier record under the new key and go to the end of
  // the queue, behind 'Saved'.
  Snackbar.add({ body: 'Not valid', variant: 'Error', key: 'again' });
  expect(getState().snackbar).toMatchObject([{ body: 'Saved' }, { key: 'again' }]);
});

test('in a browser alerts wait their turn, and a double tap answers once', () => {
  const onPress = jest.fn();
  NativeAlert.prompt('Rename', undefined, [{ text: 'Save', onPress }]);
  NativeAlert.alert('Done');

  const prompt = getState().alerts[0]!;
  // A prompt is not cancelable by default, so this leaves it open. The first answer removes it and
  // passes on the typed text; the second finds it gone. 'Done' was given no buttons and gets an
  // OK.
  AlertQueue.dismiss(prompt);
  AlertQueue.answer(prompt, prompt.buttons[0]!, 'Choir');
  AlertQueue.answer(prompt, prompt.buttons[0]!, 'Choir');
  expect(onPress.mock.calls).toEqual([['Choir']]);
  expect(getState().alerts).toMatchObject([{ title: 'Done', buttons: [{ text: 'OK' }] }]);
});

test('feature flags follow the tester mark and the beta user', () => {
  const { result } = renderHook(useFeatures, { wrapper: StoreProvider });
  expect(result.current).toMatchObject({
    REQUEST_REPEAT: false,
    MAGIC_SEARCH: false,
    MY_TIME: true,
  });
  // The mark lives outside the store's actions, yet a change of it must redraw the hook.
  act(() => AppDefaults.setIsTester(true));
  expect(result.current).toMatchObject({ REQUEST_REPEAT: true, MAGIC_SEARCH: false });
  act(() => void logIn('ingrid', { beta: true }));
  expect(result.current.MAGIC_SEARCH).toBe(true);
});
