const group = <Name extends string, Screen extends string = never>(
  name: Name,
  ...screens: Screen[]
) => ({
  StackName: name,
  ...(Object.fromEntries(screens.map(screen => [screen, screen])) as { [S in Screen]: S }),
});

/** The names of all routes: one group for each navigator, under the navigator's own name. */
export const Routes = {
  AuthStack: group('AuthStack', 'Auth', 'Initial'),
  MainStack: group('MainStack', 'JoinOrganization'),
  HomeDrawer: group('HomeDrawer'),
  HomeStack: group('HomeStack', 'Home'),
  CreateVeskStack: group(
    'CreateVeskStack',
    'CreateVeskInfo',
    'VeskTellYourStory',
    'AIExpectationFirst',
    'AIExpectationSecond',
    'AddQuestion',
    'SummaryNotes',
    'CreateSummaryNotes',
    'VesksMagic',
    'FinalScreen',
    'VeskEditQuestion',
    'VeskGoogleSlides',
    'ExistingVideos',
    'VeskVideoEditor',
  ),
  EditVeskStack: group(
    'EditVeskStack',
    'EditEnhancements',
    'EditMain',
    'EditMedia',
    'EditSummaryNotes',
    'VeskEditQuestion',
    'AddQuestion',
  ),
  CreatePlaylistStack: group(
    'CreatePlaylistStack',
    'CreatePlaylistInfo',
    'NameYourPlaylist',
    'AddVesks',
    'OrganizePlaylist',
    'PlaylistCreated',
  ),
  EditPlaylistStack: group(
    'EditPlaylistStack',
    'EditPlaylist',
    'NameYourPlaylist',
    'PlaylistSettings',
    'AddVesks',
    'OrganizePlaylist',
  ),
  CreateQuizStack: group(
    'CreateQuizStack',
    'NameYourQuiz',
    'QuizTellYourStory',
    'QuizSettings',
    'VeskGoogleSlides',
  ),
  EditQuizStack: group(
    'EditQuizStack',
    'EditQuiz',
    'AddQuestion',
    'QuizEditQuestion',
    'QuizCreated',
  ),
  PreviewStack: group(
    'PreviewStack',
    'PreviewVesk',
    'PreviewExploreVesk',
    'PreviewPlaylist',
    'Dashboard',
  ),
  AnalyticsStack: group('AnalyticsStack', 'VeskOverview', 'VeskPreview', 'Stats'),
} as const;
