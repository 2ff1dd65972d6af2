/** The articles of the help panel; some are opened by ids that the configuration names. */
export const helpTopics = [
  { id: 'first-vesk', title: 'help.firstVesk.title', text: 'help.firstVesk.text' },
  { id: 'how-to-share', title: 'help.sharing.title', text: 'help.sharing.text' },
  { id: 'inviting', title: 'help.inviting.title', text: 'help.inviting.text' },
  { id: 'restricted-data', title: 'help.restrictedData.title', text: 'help.restrictedData.text' },
  {
    id: 'communication-hub',
    title: 'help.communicationHub.title',
    text: 'help.communicationHub.text',
  },
];
