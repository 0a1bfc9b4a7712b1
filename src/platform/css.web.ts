/** Adds CSS rules to the page, for everything that react-native-web's styles can't express. */
export function addCss(rules: string) {
  const element = document.createElement('style');
  element.textContent = rules;
  document.head.append(element);
}
