/*
 * Joins the routes of the catalogue's services into one flat list, and pairs two request paths
 * with the folders on disk that hold their files.
 */
import path from 'node:path';
import type { Route, StaticFolder } from '../routes';
import { browseRoutes } from './browse';
import { detailRoutes } from './details';
import { liveRoutes } from './live';
import { playbackRoutes } from './playbackRights';
import { searchRoutes } from './search';
import { streamRoutes } from './streams';
import { mediaPath } from './streams/addresses';
import { supportRoutes } from './support';
import { viewerRoutes } from './viewer';

export const catalogueRoutes: Route[] = [
  ...browseRoutes,
  ...detailRoutes,
  ...liveRoutes,
  ...playbackRoutes,
  ...searchRoutes,
  ...streamRoutes,
  ...supportRoutes,
  ...viewerRoutes,
];

/**
 * Both folders are resolved from `__dirname`, so it doesn't matter from which directory the
 * process is started.
 */
export const catalogueFolders: StaticFolder[] = [
  { path: 'pictures', folder: path.join(__dirname, '../pictures') },
  { path: mediaPath, folder: path.join(__dirname, '../media') },
];
