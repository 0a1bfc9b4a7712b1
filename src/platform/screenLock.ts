import { useEffect, useState } from 'react';

/** Android goes on playing behind its lock screen; other systems stop by themselves. */
export interface LockDetection {
  /** Reports each "LockStatusChange" until the returned function is called. */
  start(onChange: (event: { newPhoneStatus: string }) => void): () => void;
}

let attached: LockDetection | undefined;

/** A device build hands the real detection over here, before the app starts; until then no lock is seen. */
export function attachLockDetection(detection: LockDetection) {
  attached = detection;
}

/** True while the device is locked. */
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
