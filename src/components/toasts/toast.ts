import { readOut } from '#/platform/readOut';
import type { ErrorTexts } from '#/services/errorCodes';
import { failureText, ServiceFailure } from '#/services/failures';
import { sharedValue } from '#/utils/sharedValue';

const ToastType = {
  ERROR: 'error',
  SUCCESS: 'success',
  MIVO_TOAST: 'mivoToast',
} as const;

export type ToastKind =
  | (typeof ToastType)[keyof typeof ToastType]
  | 'greenToastLive'
  | 'greenToastWithoutIcon'
  | 'grayToast'
  | 'loggedInToast'
  | 'offlineGreenToastMultiText'
  | 'offlineRedToast';

/** A title and a message. Some kinds show one of them alone. */
export type ToastContent = { type: ToastKind; text1?: string; text2?: string };
export type Toast = ToastContent & { id: number };

/** The toast on display, until its time is over or a newer one takes its place. */
export const currentToast = sharedValue<Toast | undefined>(undefined);

let lastId = 0;

export function showToast(content: ToastContent) {
  lastId += 1;
  currentToast.set({ ...content, id: lastId });
  readOut([content.text1, content.text2].filter(Boolean).join('. '));
}

/** The usual notice of a service's answer: its message, and its description below. */
export function applyCustomToast(
  text1?: string,
  text2?: string,
  type: ToastKind = ToastType.MIVO_TOAST,
) {
  showToast({ type, text1: text1 || 'Success', text2 });
}

/** The usual notice of what can't be done. */
export const refusalToast = (text1: string, text2?: string) =>
  applyCustomToast(text1, text2, ToastType.ERROR);

/** Says what went wrong, for some codes in a page's own texts. */
export function failureToast(failure: unknown, ownTexts?: ErrorTexts) {
  const { envelope, description } = failure instanceof ServiceFailure ? failure : {};
  if (!envelope?.isSessionOver) refusalToast(failureText(failure, ownTexts), description);
}
