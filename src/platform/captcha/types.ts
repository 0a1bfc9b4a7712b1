interface CaptchaSource {
  siteKey: string;
  /**
   * The website that `siteKey` is registered for. The captcha's page gets this address as its origin, because the key
   * is refused on other websites.
   */
  site: string;
  onToken: (token: string) => void;
}

export type HiddenCaptchaProps = CaptchaSource;

export interface CaptchaChallengeProps extends CaptchaSource {
  visible: boolean;
  onClose: () => void;
  /** Called when the challenge can't be shown. */
  onFail: () => void;
}
