// Keys that share a value stay separate: each names a use, and uses change apart from each other.
export const colors = {
  // Base and overlays
  white: '#fff',
  black: 'rgb(0,0,0)',
  transparentBlack: 'rgba(0, 0, 0, 0.3)',
  transparentBlack2: 'rgba(0, 0, 0, 0.5)',
  transparentWhite2: 'rgba(246, 246, 246, 0.98)',
  // Blues and light backgrounds
  primaryBlue: '#1253fa',
  lightPrimaryBlue: '#5685FD',
  lightBlue: '#eaf1ff',
  darkerPrimaryBlue: '#1154FA',
  blue3: 'rgba(18, 83, 250, 0.7)',
  transparentBlue: 'rgba(18, 83, 250, .75)',
  darkPrimary: '#344356',
  lightBackground2: 'rgba(214, 214, 214, .8)',
  textInput: '#f3f5f9',
  borderGray: '#4d4d4d',
  blueInputBg: '#0d42f8',
  defaultGrayBg: '#F4F0F5',
  // Dark greys
  darkGray1: '#304358',
  darkGray2: '#5C6977',
  darkGray3: '#AEAEB2',
  darkGray4: '#808080',
  darkGray6: '#4d4d4d',
  darkGray9: '#454545',
  darkGray10: '#484749',
  darkGray11: '#919191',
  darkGray12: '#78767a',
  darkGray15: '#6a6a6a',
  // Greys
  gray1: '#7c7c7c',
  gray3: '#262525',
  gray4: '#898989',
  gray5: '#a3a3a3',
  gray7: '#a8a8a8',
  gray8: '#d1d1d1',
  gray9: '#666666',
  gray10: '#a5a5a5',
  gray11: '#707070',
  gray12: '#2e2e2e',
  gray13: '#757575',
  gray14: '#6A6A6A',
  gray15: '#575756',
  gray16: '#f1f3f5',
  gray17: '#e0e0e0',
  gray18: '#787878',
  gray19: '#707175',
  gray20: '#ADB0BD',
  gray21: '#dee1e3',
  gray22: '#cdd1d4',
  gray23: '#5a5a5a',
  gray25: '#56575b',
  gray26: '#f4f6fc',
  gray27: '#d2dfe7',
  gray28: '#DADBDE',
  gray29: '#e5e5e5',
  // Light greys
  lightGray1: '#E6E6E6',
  lightGray2: '#AEB4BC',
  lightGray3: '#F3F5F9',
  lightGray4: '#3D4B5D',
  lightGray5: '#C3C3C3',
  lightGray6: '#94979A',
  lightGray7: '#E8EEF4',
  lightGray8: '#858E99',
  lightGray9: '#CACACA',
  lightGray11: '#F3F5F9',
  lightGray13: '#F2F4F8',
  lightGray15: '#c7c7c7',
  lightGray17: '#535353',
  lightGray18: '#E8E8E8',
  lightGray22: '#777777',
  lightGray24: '#f5f5f5',
  lightGray25: '#f0f0f0',
  lightGray26: '#909090',
  lightGray27: '#a2a2a2',
  lightGray32: '#e5e5e5',
  lightGray33: '#ddd',
  lightGray34: '#d9d9d9',
  lightGray35: '#c4c4c4',
  lightGray36: '#edf0f1',
  lightGray37: '#f3f4f6',
  lightGray38: '#d5d5d5',
  lightGray39: '#b2b3b8',
  lightGray40: '#575757',
  lightGray42: '#c6c6c8',
  // Reds, light blues and purples
  transparentGray: 'rgba(94, 96, 104, .75)',
  red1: '#fc1313',
  failRed: '#B53333',
  lightRed: '#F34357',
  lightblue1: '#E7EEF5',
  lightblue4: '#dbe1f6',
  lightblue6: '#0277bd',
  lightText: '#999999',
  backgroundPurple: '#664ff9',
  // Accent colours. Errors are red under every name: white or small texts can be read with it.
  yellowWarning: '#ffc107',
  orangeChoose: '#e99c1d',
  orangeSticky: '#ffe4cb',
  redChoose: '#f76868',
  buttonPink: '#f0489f',
  pink: '#ffd2e9',
  pinkDark: '#ce0a70',
  pinkChoose: '#ff3ba0',
  pinkError: '#B53333',
  transparentPink: 'rgba(181, 51, 51, 0.9)',
  purpleChoose: '#a340f2',
  blueChoose: '#1d9ce9',
  blueSticky: '#cceafc',
  turqSticky: '#c8fef4',
  greenChoose: '#9ce91d',
  // Text, shadow, overview and gradients
  text: '#313235',
  shadowColor: 'rgba(106, 105, 125, 0.1)',
  overviewBackground: '#f3f6fd',
  overviewDivider: '#E1E1E1',
  overviewDividerTransparent: 'rgba(225, 225, 225, 0.3)',
  questionnaireGradient: ['#dbe3f6', '#e6e3f7'] as const,
  disabledButtonGradient: ['#fdfdfd', '#fbfbfb'] as const,
};

/** Colours by what they say. Taken before the palette, so that one meaning has one colour. */
export const tones = {
  /** Still easy to read on every light background of the app, the blue of questions included. */
  secondaryText: '#586572',
  /** Errors, and what takes something away. */
  danger: colors.failRed,
  dangerGround: '#fbecec',
  /** Right answers. */
  success: '#17794a',
  successGround: '#e5f6ec',
  /** Icons that can't be pressed now, and the ground of round buttons. */
  disabled: colors.darkGray3,
  /** The label of a button that can't be pressed yet, and its ground. */
  disabledLabel: colors.darkGray15,
  disabledGround: colors.lightGray18,
  /** Borders of fields, lines between entries. */
  line: colors.lightGray34,
  /** Around what can be chosen or written into, where nothing else shows its place. */
  edge: '#8a929c',
  /** Behind captions, and behind what is played in front of the app. */
  stage: 'rgba(0, 0, 0, 0.6)',
};

/** Corners, in points. */
export const radii = {
  /** Hints and labels. */
  small: 8,
  /** Cards, dialogs and boxes in them. */
  card: 16,
  /** Sheets that rise from the lower edge, option cards. */
  sheet: 24,
  /** Buttons and fields: as round as their height allows. */
  pill: 100,
};
