/** For rules that react-native-web's styles can't express, such as media queries. */
export function addCss(rules: string) {
  const element = document.createElement('style');
  element.textContent = rules;
  document.head.append(element);
}
