import { ScrollView } from 'react-native';
import { panelStyles } from '../panelStyles';
import { Recorder } from './Recorder';

export const RecordPanel = () => (
  <ScrollView contentContainerStyle={panelStyles.panel}>
    <Recorder kind="video" />
  </ScrollView>
);
