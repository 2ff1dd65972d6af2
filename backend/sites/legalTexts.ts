export interface LegalText {
  title: string;
  paragraphs: string[];
}

export const termsOfUse: LegalText = {
  title: 'Terms of use',
  paragraphs: [
    'These terms belong to the local demo of Vesks. They bind nobody.',
    'Your content stays yours. You let us store it, convert it and show it to the learners you share it with.',
    'Share only what you may share: your own films and pictures, or those you have a licence for.',
    'An organization decides who may create in it. Leaving it ends your access to its content.',
    'You can delete your account at any time in your profile.',
  ],
};

export const privacyPolicy: LegalText = {
  title: 'Privacy policy',
  paragraphs: [
    'This policy belongs to the local demo of Vesks. What you enter stays on this machine.',
    'We keep your name, e-mail address, phone number and picture, so that others see who made a vesk.',
    'We count views, answers and comments. All members of an organization can see who watched, answered and commented.',
    'We record how the app is used, to find faults and to make it better.',
    'Deleting your account removes your profile. Content that you made for an organization stays there; your answers and comments stay without your name.',
  ],
};
