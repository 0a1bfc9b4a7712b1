export type HtmlPageProps = {
  title: string;
  html: string;
  mayOpen: (address: string) => boolean;
};

export type WebPageProps = {
  address: string;
  /**
   * Called after each load. Browsers hide the title and address of other websites' pages from the app. So in browsers
   * the title may be just the name of the host, and the address is always the original one.
   */
  onLoad: (page: { title: string; address: string }) => void;
};
