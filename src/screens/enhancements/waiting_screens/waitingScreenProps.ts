import type { StackScreenProps } from '@react-navigation/stack';

type Params = { isPrefilled?: boolean } | undefined;
export type WaitingScreenProps = StackScreenProps<Record<string, Params>>;
