// A television's own focus engine follows the neighbours that `Focusable` names.
export {};
