export type HtmlPageProps = {
  title: string;
  html: string;
  mayOpen: (address: string) => boolean;
};

export type WebPageProps = {
  address: string;
  /**
   * Called after each load. Browsers hide both values for pages of other websites: `title` is then the host's name, and
   * `address` the one from the props.
   */
  onLoad: (page: { title: string; address: string }) => void;
};
