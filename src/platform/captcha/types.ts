interface CaptchaSource {
  siteKey: string;
  /** The address of the site that `siteKey` is registered for. The captcha's page is loaded as a part of that site. */
  site: string;
  onToken: (token: string) => void;
}

export type HiddenCaptchaProps = CaptchaSource;

export interface CaptchaChallengeProps extends CaptchaSource {
  visible: boolean;
  /** Called when the user closes the challenge without solving it. */
  onClose: () => void;
  /** Called when the challenge can't be shown. */
  onFail: () => void;
}
