// In a browser these become data attributes, by which tests and outside services find elements.
// Phones ignore them.
type DataSet = Readonly<Record<string, string>>;

declare module 'react-native/Libraries/Components/View/ViewPropTypes' {
  interface ViewProps {
    dataSet?: DataSet;
  }
}

declare module 'react-native/Libraries/Text/Text' {
  interface TextProps {
    dataSet?: DataSet;
  }
}

export type { DataSet };
