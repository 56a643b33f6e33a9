import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActionSheet } from '@/view/components/ActionSheet';
import { Toast, type ToastHandle } from '@/view/components/hocComponents';
import { MaintenanceContent } from '@/view/components/MaintenanceContent';
import { OverlayDialog } from '@/view/components/OverlayDialog';
import { ActiveButton, Loading, Portal, SafeAreaView } from '@/view/components/uiComponents';
import { useDialogs } from '@/view/screen/useDialogs';
import { hd } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { Guide } from './Guide';
import { long } from './sampleTexts';
import { Specimen } from './Specimen';

type Shown = 'overlay' | 'sheet' | 'layer' | 'wait';

export const Dialogs = () => {
  const { colors } = useTheme();
  const [shown, setShown] = useState<Shown>();
  const [toast, setToast] = useState<ToastHandle | null>(null);
  const close = () => setShown(undefined);
  const { tell, confirm } = useDialogs();
  const open = (label: string, next: Shown) => (
    <ActiveButton outlined label={label} onPress={() => setShown(next)} />
  );
  return (
    <>
      <Specimen name="useDialogs">
        <ActiveButton
          outlined
          label="たずねる"
          onPress={() =>
            void confirm({ type: 'info', title: 'ログアウト', content: 'ログアウトしますか？' })
          }
        />
        <ActiveButton
          outlined
          label="失敗を伝える"
          onPress={() =>
            void tell({ type: 'error', title: '住所が見つかりません', content: long.sentence })
          }
        />
        <ActiveButton
          outlined
          label="長い内容"
          onPress={() =>
            void tell({ title: 'メンテナンス中', renderContent: () => <MaintenanceContent /> })
          }
        />
      </Specimen>
      <Specimen name="OverlayDialog">
        {open('どの画面よりも上に', 'overlay')}
        <OverlayDialog
          onButton={close}
          dialog={{
            visible: shown === 'overlay',
            type: 'ALERT',
            title: '最新のアプリに更新してください',
            content: long.sentence,
            buttonsHorizontal: false,
            buttons: [{ label: 'アプリストアを開く', onPress: close }, { label: 'キャンセル' }],
          }}
        />
      </Specimen>
      <Specimen name="ActionSheet">
        {open('写真を選ぶ', 'sheet')}
        <ActionSheet
          name="写真"
          visible={shown === 'sheet'}
          options={['写真を撮る', 'アルバムから選ぶ'].map((label) => ({ label, onPress: close }))}
          onCancel={close}
        />
      </Specimen>
      <Specimen name="Portal, SafeAreaView">
        {open('画面のふちまで', 'layer')}
        {shown === 'layer' ? (
          <Portal>
            <SafeAreaView style={[styles.layer, { backgroundColor: colors.surface }]}>
              <ActiveButton label="閉じる" onPress={close} />
            </SafeAreaView>
          </Portal>
        ) : null}
      </Specimen>
      <Specimen name="Toast">
        <Toast type="warning" onRef={setToast} />
        <ActiveButton
          outlined
          label="短く伝える"
          onPress={() => toast?.show('通信できませんでした')}
        />
      </Specimen>
      <Specimen name="Loading">
        {open('待つ', 'wait')}
        <Loading visible={shown === 'wait'} buttons={[{ label: 'キャンセル', onPress: close }]} />
        <View style={styles.place}>
          <Loading visible noModal />
        </View>
      </Specimen>
      <Guide />
    </>
  );
};

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  place: { height: hd(64) },
});
