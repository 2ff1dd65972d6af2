import Settings from 'lucide-react-native/icons/settings';
import Type from 'lucide-react-native/icons/type';

interface Props {
  width: number;
  height: number;
  fill: string;
}

export const RenameIcon = ({ width, height, fill }: Props) => (
  <Type width={width} height={height} color={fill} />
);

export const SettingsIcon = ({ width, height, fill }: Props) => (
  <Settings width={width} height={height} color={fill} />
);
