interface CaptchaSource {
  siteKey: string;
  /** The captcha service sees its page as one of this site. */
  site: string;
  onToken: (token: string) => void;
}

export type HiddenCaptchaProps = CaptchaSource;

export interface CaptchaChallengeProps extends CaptchaSource {
  visible: boolean;
  /** The viewer closed the challenge: there is no token. */
  onClose: () => void;
  /** It can't be shown. */
  onFail: () => void;
}
