export type HtmlPageProps = {
  title: string;
  html: string;
  /** Asked for every address that the page wants to go to; false keeps it where it is. */
  mayOpen: (address: string) => boolean;
};

export type WebPageProps = {
  address: string;
  /** Runs after each load. A browser tells no more than the host of a foreign page. */
  onLoad: (page: { title: string; address: string }) => void;
};
