/** The fonts in `src/assets/fonts`, which native builds include (see `expo-font` in `app.json`). */
export const typefaces = {
  regular: 'Roboto-Regular',
  medium: 'Roboto-Medium',
  bold: 'Roboto-Bold',
};
