import { View, type ViewProps } from 'react-native';

/** The fields of one form and their button. */
export const Form = (props: ViewProps) => <View {...props} />;
