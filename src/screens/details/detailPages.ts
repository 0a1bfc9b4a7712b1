/** Exported together so that one `import()` loads both pages as one chunk: they share nearly all of their code. */
export { ContentPage } from './ContentPage';
export { SeriesEpisodes } from './SeriesEpisodes';
