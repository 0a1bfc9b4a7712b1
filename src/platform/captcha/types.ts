interface CaptchaSource {
  siteKey: string;
  /** The website for which `siteKey` is registered. On pages of other websites the key is refused. */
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
