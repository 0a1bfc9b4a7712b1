import { nothing } from './nothing';

// The bundler looks up missing exports in the prototype of a module.
module.exports = Object.create(nothing as object);
