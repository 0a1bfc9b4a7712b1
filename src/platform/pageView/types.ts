export type HtmlPageProps = {
  title: string;
  html: string;
  /** Called before the page opens another address. Returning false prevents that. */
  mayOpen: (address: string) => boolean;
};

export type WebPageProps = {
  address: string;
  /**
   * Called after each load. Browsers hide the title and address of other sites' pages from the app. There, `title` is
   * the name of the host and `address` the original address.
   */
  onLoad: (page: { title: string; address: string }) => void;
};
