export type HtmlPageProps = {
  title: string;
  html: string;
  mayOpen: (address: string) => boolean;
};

export type WebPageProps = {
  address: string;
  /**
   * Called after each load. Browsers hide the title and address of other websites' pages, so the app gets the name of
   * the host and the original address instead.
   */
  onLoad: (page: { title: string; address: string }) => void;
};
