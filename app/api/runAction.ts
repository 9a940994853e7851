import type { MethodArgs, MethodName } from '@protocol';

import { createEmitter } from '@/core/base/createEmitter';
import { Snackbar } from '@/core/store';
import { __ } from '@/i18n';
import { sleep } from '@/utils';

import { ConfirmPrompt } from './ConfirmPrompt';
import { promiseOnline } from './gates';
import { UploadError } from './images/Cloudinary';
import { isRefusal, logFailure } from './failures';
import { DataFetch, type ListId } from './lists';

export interface Confirmation {
  title: string;
  body?: string;
  /** The label of the choice that goes ahead. */
  action: string;
  /** The label of the way out, where "Cancel" would be ambiguous. */
  cancel?: string;
}

const confirmAs =
  (variant: 'Action' | 'Destructive') =>
  ({ title, body, action, cancel }: Confirmation) =>
    new Promise<boolean>((resolve) =>
      ConfirmPrompt({
        title,
        body,
        actions: [
          { variant: 'Cancel', label: cancel, onPress: () => resolve(false) },
          { variant, label: action, onPress: () => resolve(true) },
        ],
      }),
    );

/** Asks before a step. It cannot be dismissed by a tap beside it. */
export const confirmStep = confirmAs('Action');
export const confirmDestructive = confirmAs('Destructive');

/** What the caller of an action adds to the fields that the action knows. */
export type ActionFields<Name extends MethodName, Known extends keyof MethodArgs<Name>[0]> = Omit<
  MethodArgs<Name>[0],
  Known
>;

interface Action<Result> {
  confirm?: Confirmation;
  /** Uploads belong in here, before the method: a failed one has its own snackbar. */
  call: () => Promise<Result>;
  /** The snackbar's text. */
  success?: string | ((result: Result) => string);
  /** The snackbar's text, or `ErrorAlert` for the common reaction. */
  error?: string | ((failure: unknown) => void);
  /** The lists that a success leaves out of date, and a refusal shows to be so. */
  reload?: readonly ListId[];
  /** Says nothing when the device is offline. */
  silent?: boolean;
}

const underWay = new Set<Promise<unknown>>();

/** Work that the app is not restarted under. */
export function untilSent<Result>(work: Promise<Result>) {
  underWay.add(work);
  return work.finally(() => underWay.delete(work));
}

/** Answers once everything that is being sent has got through, or is back where it was written. */
export async function allSent() {
  while (underWay.size > 0) {
    await Promise.allSettled(underWay);
    await sleep(0);
  }
  return true;
}

const refused = createEmitter();

/** Something is no longer as the person saw it: gone, full, closed to them. */
export const onRefusal = refused.subscribe;

const showError = (body: string) => Snackbar.add({ body, variant: 'Error' });

function report(failure: unknown, error: Action<never>['error']) {
  if (failure instanceof UploadError) return showError(__('system.unable_to_upload_image'));
  logFailure('Action', typeof error === 'string' ? error : 'A server action failed', failure);
  if (typeof error === 'string') showError(error);
  else error?.(failure);
}

/**
 * The shape of a server action: gate, question, call, snackbar, lists. Resolves with the server's answer,
 * or with nothing when the person said no; rejects after the error snackbar.
 */
export function runAction<Result>(action: Action<Result>) {
  const { confirm, call, success, error, reload = [], silent } = action;
  return promiseOnline(async () => {
    if (confirm && !(await confirmDestructive(confirm))) return undefined;
    try {
      const result = await untilSent(call());
      const body = typeof success === 'function' ? success(result) : success;
      if (body) Snackbar.add({ body, variant: 'Success' });
      void DataFetch.reload(...reload);
      return result;
    } catch (failure) {
      report(failure, error);
      if (isRefusal(failure)) {
        refused.emit();
        void DataFetch.reload(...reload);
      }
      throw failure;
    }
  }, silent);
}

/** For the end of a chain whose failure the person has been told about already. */
export const alreadyTold = () => undefined;
