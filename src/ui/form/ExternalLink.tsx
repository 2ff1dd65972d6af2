import { Alert, Linking } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { isOutsideAddress, type ExternalLinkProps } from './externalLinkProps';

const PROBLEM = 'There was a problem opening opening the link, please try again';

/** Opens an address outside the app. */
export function ExternalLink({ url, ...props }: ExternalLinkProps) {
  const open = async () => {
    try {
      if (!isOutsideAddress(url) || !(await Linking.canOpenURL(url))) throw new Error(PROBLEM);
      await Linking.openURL(url);
    } catch {
      Alert.alert(PROBLEM);
    }
  };
  return <Touchable accessibilityRole="link" onPress={open} {...props} />;
}
