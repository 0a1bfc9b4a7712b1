import { useEffect, useState } from 'react';

/** Detects Android's lock screen, behind which a video would go on playing. Other systems pause it by themselves. */
export interface LockDetection {
  start(onChange: (event: { newPhoneStatus: string }) => void): () => void;
}

let attached: LockDetection | undefined;

/** Native builds call this before the app starts. Without it `useLockStatus` always returns false. */
export function attachLockDetection(detection: LockDetection) {
  attached = detection;
}

export function useLockStatus() {
  const [isLocked, setLocked] = useState(false);
  useEffect(
    () =>
      attached?.start(({ newPhoneStatus }) => {
        if (newPhoneStatus === 'LOCKED') setLocked(true);
        if (newPhoneStatus === 'UNLOCKED') setLocked(false);
      }),
    [],
  );
  return isLocked;
}
