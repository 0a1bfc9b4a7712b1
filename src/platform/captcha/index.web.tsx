import { useEffect, useRef } from 'react';
import { confirmInPlace } from '../standInDialog.web';
import type { CaptchaChallengeProps, HiddenCaptchaProps } from './types';

const token = 'demo-captcha-token';

/** The browser has the demo platform only, which takes this token. */
export function HiddenCaptcha({ onToken }: HiddenCaptchaProps) {
  const latest = useRef(onToken);
  latest.current = onToken;
  useEffect(() => latest.current(token), []);
  return null;
}

export function CaptchaChallenge({ visible, onToken, onClose }: CaptchaChallengeProps) {
  const latest = useRef({ onToken, onClose });
  latest.current = { onToken, onClose };

  useEffect(() => {
    if (!visible) return;
    confirmInPlace('Are you a robot?', { yes: 'I’m not a robot', no: 'Close' }).then((isHuman) =>
      isHuman ? latest.current.onToken(token) : latest.current.onClose(),
    );
  }, [visible]);

  return null;
}
