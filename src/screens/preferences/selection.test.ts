import { toggle } from './selection';

test.each([
  ['joins the others', ['Drama'], 'Comedy', ['Drama', 'Comedy']],
  ['goes again', ['Drama', 'Comedy'], 'Drama', ['Comedy']],
  ['stays when it is the last one', ['Drama'], 'Drama', ['Drama']],
  ['takes the place of "None"', ['none'], 'Drama', ['Drama']],
  ['stands alone as "None"', ['Drama', 'Comedy'], 'None', ['None']],
])('a tapped item %s', (_, selection, item, next) => {
  expect(toggle(selection, item)).toEqual(next);
});
