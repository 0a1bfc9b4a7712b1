/** Pages that share nearly all of their code, so that it comes in one piece. */
export { ContentPage } from './ContentPage';
export { SeriesEpisodes } from './SeriesEpisodes';
