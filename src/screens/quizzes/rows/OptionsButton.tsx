import Ellipsis from 'lucide-react-native/icons/ellipsis';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { circle, colors } from '@/ui/theme/theme';
import { BottomButtonsModal } from './BottomButtonsModal';

interface Props extends Pick<TouchableProps, 'dataSet'> {
  /** Of what the options are for. */
  name: string;
  onEdit: () => void;
  onDelete?: (close: () => void) => void;
}

/** Opens what can be done with a row. */
export function OptionsButton({ name, dataSet, onEdit, onDelete }: Props) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <Touchable
        accessibilityLabel={t('editQuiz.options', { name })}
        dataSet={dataSet}
        onPress={() => setIsOpen(true)}
        style={styles.button}
      >
        <Ellipsis color={colors.darkGray4} size={calcWidth(24)} />
      </Touchable>
      <BottomButtonsModal
        closeModal={close}
        isVisible={isOpen}
        name={name}
        onDelete={onDelete && (() => onDelete(close))}
        onEdit={onEdit}
      />
    </>
  );
}

const styles = StyleSheet.create({ button: circle(calcWidth(40)) });
