import { sessionRoutes } from './accounts/sessionRoutes';
import { deviceRoutes } from './core/deviceRoutes';
import { imageRoutes } from './core/imageRoutes';
import { preferencesRoutes } from './core/preferencesRoutes';
import { reportRoutes } from './core/reportRoutes';
import { staticFileRoutes } from './core/staticFileRoutes';
import { controlRoutes } from './dev/controlRoutes';
import { drawingRoutes } from './drawings/drawingRoutes';
import { organizationRoutes } from './organizations/organizationRoutes';
import type { RegisterRoutes } from './server/Backend';
import { fileRoutes } from './store/fileRoutes';

/** Every file of routes has its line here. */
export const routes: RegisterRoutes[] = [
  controlRoutes,
  fileRoutes,
  drawingRoutes,
  deviceRoutes,
  imageRoutes,
  preferencesRoutes,
  reportRoutes,
  staticFileRoutes,
  sessionRoutes,
  organizationRoutes,
];
