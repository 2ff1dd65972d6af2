// Browsers tell their screen readers how headings stand to each other; without a level it is the first.
// Phones know one kind of heading.
declare module 'react-native/Libraries/Text/Text' {
  interface TextProps {
    'aria-level'?: number;
  }
}

export {};
