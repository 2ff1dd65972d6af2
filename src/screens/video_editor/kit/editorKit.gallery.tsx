import AlignCenter from 'lucide-react-native/icons/text-align-center';
import AlignEnd from 'lucide-react-native/icons/text-align-end';
import AlignStart from 'lucide-react-native/icons/text-align-start';
import Magnet from 'lucide-react-native/icons/magnet';
import Undo from 'lucide-react-native/icons/undo-2';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { itemColors } from '@/data/video_editor/look/itemColors';
import { videoEditorPortal } from '@/data/video_editor/model/editorConstants';
import { inBrowser } from '@/platform/os';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { Text } from '@/ui/text/Text';
import { Choice } from './Choice';
import { ColorField } from './ColorField';
import { NumberField } from './NumberField';
import { PickField } from './PickField';
import { ShareField } from './ShareField';
import { ToolButton } from './ToolButton';

const nothing = () => undefined;

function Examples() {
  return inBrowser ? (
    <Kit />
  ) : (
    <Example name="Timeline editor">
      <Text>Its fields are for browsers only.</Text>
    </Example>
  );
}

function Kit() {
  const portal = useRef<View>(null);
  const [number, setNumber] = useState(540);
  const [share, setShare] = useState(0.8);
  const [color, setColor] = useState<string | null>(itemColors[3]);
  const [align, setAlign] = useState('center');
  const [weight, setWeight] = useState(400);
  const [isOn, setIsOn] = useState(true);
  useEffect(() => {
    videoEditorPortal.current = portal.current;
  }, []);

  return (
    <>
      <Example name="ToolButton">
        <ToolButton label="Undo" keys="Ctrl+Z" icon={Undo} onPress={nothing} />
        <ToolButton label="Undo" icon={Undo} disabled onPress={nothing} />
        <ToolButton label="Snap" icon={Magnet} isOn={isOn} onPress={() => setIsOn(!isOn)} />
        <ToolButton isNamed label="Snap" keys="N" icon={Magnet} onPress={nothing} />
      </Example>
      <Example name="Fields" stacked style={styles.column}>
        <View style={styles.row}>
          <NumberField
            sign="X"
            label="Left"
            value={number}
            onChange={setNumber}
            onCommit={nothing}
          />
          <NumberField sign="Y" label="Top" value={960} onChange={nothing} onCommit={nothing} />
        </View>
        <ShareField label="Opacity" value={share} onChange={setShare} onCommit={nothing} />
        <ColorField
          mayBeNone
          label="Background"
          value={color}
          onChange={setColor}
          onCommit={nothing}
        />
        <PickField
          label="Weight"
          value={weight}
          options={[
            { value: 400, label: 'Regular' },
            { value: 700, label: 'Bold' },
          ]}
          onChoose={setWeight}
        />
        <Choice
          label="Alignment"
          value={align}
          options={[
            { value: 'start', label: 'Start', icon: AlignStart },
            { value: 'center', label: 'Center', icon: AlignCenter },
            { value: 'end', label: 'End', icon: AlignEnd },
          ]}
          onChoose={setAlign}
        />
      </Example>
      <View ref={portal} />
    </>
  );
}

const styles = StyleSheet.create({
  column: { width: 200, gap: 12 },
  row: { flexDirection: 'row', gap: 8 },
});

export const editorKitGallery: GallerySection = { title: 'Timeline editor', Examples };
