import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActiveButton, Input, Paragraph } from '@/view/components/uiComponents';
import { Form, FormField } from '@/view/screen/Form';
import { LoadView } from '@/view/screen/LoadView';
import { useForm } from '@/view/screen/useForm';
import { useLoad } from '@/view/screen/useLoad';
import { hd } from '@/view/sizes';

import { Specimen } from './Specimen';

const endings = { 失敗: 'failed', 空: 'empty', データ: 'data' } as const;
type Ending = (typeof endings)[keyof typeof endings];

/** Shows how screens load, fail and check their forms. */
export const LoadingAndForms = () => {
  const [ending, setEnding] = useState<Ending>('failed');
  const load = useLoad(() => wait(ending === 'failed'), { dataKey: ending });
  return (
    <>
      <Specimen name="LoadView">
        {Object.entries(endings).map(([label, next]) => (
          <ActiveButton key={next} outlined label={label} onPress={() => setEnding(next)} />
        ))}
        <View style={styles.screen}>
          <LoadView load={load} empty={ending === 'empty' && 'この日の記録はありません'}>
            <Paragraph>保存されているデータ</Paragraph>
          </LoadView>
        </View>
      </Specimen>
      <Specimen name="Form, FormField">
        <View style={styles.screen}>
          <SampleForm />
        </View>
      </Specimen>
    </>
  );
};

const SampleForm = () => {
  const form = useForm({
    start: { name: '' },
    checks: [['name', ({ name }) => !name && { type: 'error', title: '名前 未設定' }]],
    send: () => wait(true),
  });
  return (
    <Form form={form} confirmLabel="保存" contentStyle={styles.form}>
      <FormField form={form} name="name">
        <Input
          label="名前"
          required
          value={form.values.name}
          onChangeText={(name) => form.change({ name })}
        />
      </FormField>
    </Form>
  );
};

const wait = (hasFailed: boolean) =>
  new Promise<void>((resolve, reject) =>
    setTimeout(() => (hasFailed ? reject(new Error('Sample')) : resolve()), 1500),
  );

const styles = StyleSheet.create({ screen: { height: hd(220) }, form: { padding: hd(12) } });
