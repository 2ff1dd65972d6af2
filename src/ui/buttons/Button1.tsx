import { GenericButton, type GenericButtonProps } from './GenericButton';

interface Props extends Pick<GenericButtonProps, 'onPress' | 'style'> {
  size?: 'medium' | 'small';
  children: GenericButtonProps['content'];
}

/** The blue call to action of empty lists. */
export function Button1({ size, children, style, ...props }: Props) {
  const factor = size === 'small' ? 0.8 : 1;
  const height = 43 * factor;
  return (
    <GenericButton
      content={children}
      fontSize={17 * factor}
      style={[{ alignSelf: 'center', width: 'auto', height, paddingHorizontal: height }, style]}
      {...props}
    />
  );
}
