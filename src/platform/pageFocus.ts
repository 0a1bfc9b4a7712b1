/** Only needed in browsers. In native apps the system remembers the focus of each page. */
export const rememberPageFocus = (_currentPage: () => string | undefined) => () => {};

export const restorePageFocus = () => {};
