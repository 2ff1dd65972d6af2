import type { ItemLook } from '@/data/video_editor/look/getItemLook';
import { paintedShapeSize, paintShape } from '@/data/video_editor/look/paintShape';
import { paintedTextSize, paintText } from '@/data/video_editor/look/paintText';
import { getTextContext } from './measureText';
import { Painted } from './Painted';

interface Props {
  type: 'text' | 'shape';
  look: ItemLook;
  density: number;
}

export const PaintedItem = ({ type, look, density }: Props) =>
  type === 'text' ? (
    <Painted
      {...paintedTextSize(getTextContext(), look)}
      density={density}
      paint={context => paintText(context, look)}
    />
  ) : (
    <Painted
      {...paintedShapeSize(look)}
      density={density}
      paint={context => paintShape(context, look)}
    />
  );
