import { identityRoutes } from './accounts/identity/identityRoutes';
import { membershipRoutes } from './accounts/membershipRoutes';
import { passwordRoutes } from './accounts/passwordRoutes';
import { questionnaireRoutes } from './accounts/questionnaireRoutes';
import { registrationRoutes } from './accounts/registrationRoutes';
import { sessionRoutes } from './accounts/sessionRoutes';
import { signInRoutes } from './accounts/signInRoutes';
import { teamsRoutes } from './accounts/teamsRoutes';
import { copyRoutes } from './content/copyRoutes';
import { feedRoutes } from './content/feedRoutes';
import { iconRoutes } from './content/iconRoutes';
import { noticeRoutes } from './content/noticeRoutes';
import { playlistRoutes } from './content/playlistRoutes';
import { sectionRoutes } from './content/sectionRoutes';
import { veskRoutes } from './content/veskRoutes';
import { wholeVeskRoutes } from './content/wholeVeskRoutes';
import { deviceRoutes } from './core/deviceRoutes';
import { imageRoutes } from './core/imageRoutes';
import { preferencesRoutes } from './core/preferencesRoutes';
import { reportRoutes } from './core/reportRoutes';
import { staticFileRoutes } from './core/staticFileRoutes';
import { coverRoutes } from './demo/covers/coverRoutes';
import { storyRoutes } from './demo/stories/storyRoutes';
import { slidesRoutes } from './demo/slidesRoutes';
import { controlRoutes } from './dev/controlRoutes';
import { drawingRoutes } from './drawings/drawingRoutes';
import { clipRoutes } from './media/clipRoutes';
import { filmRoutes } from './media/films';
import { mediaRoutes } from './media/mediaRoutes';
import { mp4Routes } from './media/mp4Routes';
import { stockPhotoRoutes } from './media/stock_photos/stockPhotoRoutes';
import { youtubeRoutes } from './media/youtubeRoutes';
import { organizationRoutes } from './organizations/organizationRoutes';
import { processingRoutes } from './processing/processingRoutes';
import { subtitlesRoutes } from './processing/subtitlesRoutes';
import type { RegisterRoutes } from './server/Backend';
import { teamsShareRoutes } from './sharing/teamsShareRoutes';
import { learnerFontRoutes } from './sharing/learnerFonts';
import { learnerRoutes } from './sharing/learnerRoutes';
import { dashboardRoutes } from './sharing/dashboardRoutes';
import { discussionRoutes } from './sharing/discussionRoutes';
import { pageScriptRoutes } from './sites/pageScripts';
import { siteRoutes } from './sites/siteRoutes';
import { attributeRoutes } from './stats_data/attributeRoutes';
import { usersRoutes } from './stats_data/usersRoutes';
import { fileRoutes } from './store/fileRoutes';
import { partRoutes } from './uploads/partRoutes';
import { objectRoutes } from './uploads/objectRoutes';
import { slotRoutes } from './uploads/slotRoutes';
import { assetRoutes } from './video_editor/assetRoutes';
import { exportRoutes } from './video_editor/exportRoutes';
import { renditionRoutes } from './video_editor/renditionRoutes';
import { talkRoutes } from './video_editor/talkRoutes';
import { videoRoutes } from './video_editor/videoRoutes';

/** Every file of routes has its line here. */
export const routes: RegisterRoutes[] = [
  controlRoutes,
  fileRoutes,
  clipRoutes,
  filmRoutes,
  mp4Routes,
  siteRoutes,
  pageScriptRoutes,
  dashboardRoutes,
  discussionRoutes,
  learnerRoutes,
  learnerFontRoutes,
  teamsShareRoutes,
  drawingRoutes,
  deviceRoutes,
  imageRoutes,
  preferencesRoutes,
  reportRoutes,
  staticFileRoutes,
  sessionRoutes,
  signInRoutes,
  registrationRoutes,
  passwordRoutes,
  membershipRoutes,
  teamsRoutes,
  questionnaireRoutes,
  identityRoutes,
  organizationRoutes,
  veskRoutes,
  sectionRoutes,
  wholeVeskRoutes,
  playlistRoutes,
  copyRoutes,
  feedRoutes,
  noticeRoutes,
  iconRoutes,
  mediaRoutes,
  stockPhotoRoutes,
  youtubeRoutes,
  slotRoutes,
  partRoutes,
  objectRoutes,
  processingRoutes,
  subtitlesRoutes,
  videoRoutes,
  assetRoutes,
  exportRoutes,
  renditionRoutes,
  talkRoutes,
  usersRoutes,
  attributeRoutes,
  coverRoutes,
  storyRoutes,
  slidesRoutes,
];
