import { View } from 'react-native';
import { Text } from '@/ui/text/Text';

export function WrappedApp() {
  return (
    <View>
      <Text>Vesks</Text>
    </View>
  );
}
