import type { ImageSourcePropType } from 'react-native';

/** Of users without a picture. */
export const defaultAvatar = require('@/assets/avatar/default_avatar.png') as ImageSourcePropType;
