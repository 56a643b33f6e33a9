import { useMemo, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { Caption, ThemeView, Touchable } from '@/view/components/uiComponents';
import { padding, smallestTarget } from '@/view/sizes';
import { useTheme } from '@/view/theme';

import { toLines, type TreeLine } from './treeLines';

/** Shows a record as a tree. A press closes or opens a branch. Renders only visible lines. */
export const RecordTree = ({ record }: { record: object }) => {
  const [closed, setClosed] = useState<ReadonlySet<string>>(new Set());
  const lines = useMemo(() => toLines(record, closed), [record, closed]);
  const toggle = (path: string) =>
    setClosed((last) => {
      const next = new Set(last);
      if (!next.delete(path)) next.add(path);
      return next;
    });
  return (
    <ThemeView>
      <FlatList
        testID="record_tree"
        tabIndex={0}
        data={lines}
        keyExtractor={({ path }) => path}
        renderItem={({ item }) => <Line line={item} onPress={toggle} />}
        initialNumToRender={40}
        maxToRenderPerBatch={100}
        contentContainerStyle={styles.page}
      />
    </ThemeView>
  );
};

interface LineProps {
  line: TreeLine;
  onPress: (path: string) => void;
}

const Line = ({ line: { path, depth, name, text, isOpen }, onPress }: LineProps) => {
  const { colors } = useTheme();
  const indent = { paddingLeft: depth * padding.horizontal.lg };
  if (isOpen === undefined) {
    return (
      <Caption style={indent}>
        <Caption color={colors.primary}>{`${name}: `}</Caption>
        {text}
      </Caption>
    );
  }
  return (
    <Touchable aria-expanded={isOpen} onPress={() => onPress(path)} style={[styles.branch, indent]}>
      <Caption bold color={colors.primary}>
        {`${isOpen ? '▾' : '▸'} ${name}`}
      </Caption>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  page: { padding: padding.horizontal.lg },
  branch: { minHeight: smallestTarget, justifyContent: 'center' },
});
