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

/** `text1` is the title, `text2` the message. Some kinds show only one of them. */
export type ToastContent = { type: ToastKind; text1?: string; text2?: string };
export type Toast = ToastContent & { id: number; endsAt: number };

/** Milliseconds for which a toast is on screen, including both fades. */
const TOAST_TIME = 3000;

export const currentToast = sharedValue<Toast | undefined>(undefined);

let lastId = 0;

export function showToast(content: ToastContent) {
  lastId += 1;
  currentToast.set({ ...content, id: lastId, endsAt: Date.now() + TOAST_TIME });
  readOut([content.text1, content.text2].filter(Boolean).join('. '));
}

export function applyCustomToast(
  text1?: string,
  text2?: string,
  type: ToastKind = ToastType.MIVO_TOAST,
) {
  showToast({ type, text1: text1 || 'Success', text2 });
}

export const refusalToast = (text1: string, text2?: string) =>
  applyCustomToast(text1, text2, ToastType.ERROR);

/**
 * `ownTexts` replaces the usual messages of some error codes. When the session has ended, no toast appears, because a
 * dialog tells the viewer.
 */
export function failureToast(failure: unknown, ownTexts?: ErrorTexts) {
  const { envelope, description } = failure instanceof ServiceFailure ? failure : {};
  if (!envelope?.isSessionOver) refusalToast(failureText(failure, ownTexts), description);
}
