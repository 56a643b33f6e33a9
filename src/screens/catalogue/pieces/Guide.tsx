import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActiveButton, GuideModal, Paragraph } from '@/view/components/uiComponents';
import { padding } from '@/view/sizes';

import { Specimen } from './Specimen';

const nowhere = { x: 0, y: 0, width: 0, height: 0 };

/** A guide during which only the explained component can be pressed. */
export const Guide = () => {
  const button = useRef<View>(null);
  const [layout, setLayout] = useState(nowhere);
  const [isShown, setIsShown] = useState(false);
  const show = () =>
    button.current?.measureInWindow((x, y, width, height) => {
      setLayout({ x, y, width, height });
      setIsShown(true);
    });
  return (
    <Specimen name="GuideModal">
      <View ref={button}>
        <ActiveButton outlined label="案内する" onPress={show} />
      </View>
      <GuideModal
        visible={isShown}
        layout={layout}
        headerMode="none"
        hideGuide={() => setIsShown(false)}
        renderTop={() => (
          <Paragraph bold center color="white" style={styles.text}>
            明るいところを押してください
          </Paragraph>
        )}
      />
    </Specimen>
  );
};

const styles = StyleSheet.create({ text: { padding: padding.horizontal.lg } });
