// All that opens from the home, each under the name of its route. It is one part of the app, as each flow
// needs most of what the others do.
export { JoinOrganizationScreen as JoinOrganization } from '@/screens/organizations/JoinOrganizationScreen';
export { AnalyticsStack } from './AnalyticsStack';
export { CreatePlaylistStack } from './CreatePlaylistStack';
export { CreateQuizStack } from './CreateQuizStack';
export { CreateVeskStack } from './CreateVeskStack';
export { EditPlaylistStack } from './EditPlaylistStack';
export { EditQuizStack } from './EditQuizStack';
export { EditVeskStack } from './EditVeskStack';
export { PreviewStack } from './PreviewStack';
