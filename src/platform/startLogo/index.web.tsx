/** Null with `npm run dev`, because the build adds the logo to the page. */
const logo = document.querySelector('.logo');

/**
 * Shows the logo that `index.html` has shown while the app was loading. It is the same element at the same place, so
 * viewers don't notice that the app has replaced the content of the page.
 */
export const StartLogo = () => (
  <div
    ref={(place) => {
      if (logo) place?.replaceChildren(logo.cloneNode(true));
    }}
    style={{ display: 'contents' }}
  />
);
