/** Exported together so that one `import()` loads these pages as one chunk: they share most of their components. */
export { LanguageSettings } from './LanguageSettings';
export { MultiChoicePage } from './MultiChoicePage';
export { SingleChoicePage } from './SingleChoicePage';
