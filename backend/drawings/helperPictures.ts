const x =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 218 308"><rect width="218" height="308" fill="#cde"/></svg>';
export const helperPictures = {
  welcome: x,
  safety: x,
  howTo: x,
  light: x,
  sound: x,
  framing: x,
  share: x,
  followUp: x,
};
