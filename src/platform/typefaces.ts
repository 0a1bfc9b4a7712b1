/** The families of `src/assets/fonts`; device builds carry them (`expo-font` in `app.json`). */
export const typefaces = {
  regular: 'Roboto-Regular',
  medium: 'Roboto-Medium',
  bold: 'Roboto-Bold',
};
