import { View } from 'react-native';
import { Text } from '@/ui/text/Text';

export function AuthStack() {
  return (
    <View>
      <Text>Vesks</Text>
    </View>
  );
}
