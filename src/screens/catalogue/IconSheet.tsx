import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { svgIcons } from '@/assets/icons';
import { SvgUri } from '@/view/components/uiComponents';

/** Shows every icon in two sizes, in its colours and in white, and the profile pictures. */
export function IconSheet() {
  const { profile, ...pictures } = svgIcons;
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.sheet}>
      {Object.entries(pictures).map(([name, markup]) => (
        <View key={name} style={styles.cell}>
          <View style={[styles.ground, styles.light]}>
            <SvgUri svgXmlData={markup} width={24} height={24} useSvgCss />
            <SvgUri svgXmlData={markup} width={48} height={48} useSvgCss />
          </View>
          <View style={[styles.ground, styles.dark]}>
            <SvgUri svgXmlData={markup} width={24} height={24} fill="#FFFFFF" useSvgCss />
            <SvgUri svgXmlData={markup} width={48} height={48} fill="#FFFFFF" useSvgCss />
          </View>
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
      {Object.entries(profile).map(([name, Picture]) => (
        <View key={name} style={styles.cell}>
          <View style={[styles.ground, styles.light]}>
            <Picture style={styles.answer} />
          </View>
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 12 },
  cell: { width: 168 },
  ground: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8 },
  light: { backgroundColor: '#DDE5E9' },
  dark: { backgroundColor: '#24313A' },
  answer: { width: 80, height: 80 },
  name: { fontSize: 11, fontWeight: 'normal', color: '#66737A' },
});
