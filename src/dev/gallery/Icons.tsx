/*
 * Draws the icon tables of the theme as a grid, one sample for each table and one labelled cell
 * for each icon. It walks the tables with Object.entries, so an icon added to one of them appears
 * here without a change.
 */
import { StyleSheet, View } from 'react-native';

import { SvgDrawing } from '../../ui/SvgDrawing';
import {
  arrowIcons,
  badgeIcons,
  icons,
  inputIcons,
  miscIcons,
  profileIcons,
} from '../../ui/theme/icons';
import { palette } from '../../ui/theme/palette';
import { Icon, TextView } from '../../ui/UiKit';
import { Sample, Section } from './Section';

/**
 * The shorthand keys double as headings and React keys, so renaming an import here also renames
 * its sample.
 */
const tables = { icons, miscIcons, profileIcons, inputIcons, badgeIcons, arrowIcons };

/** The colours of icons that are only understood in their own. */
const fixedColours: Record<string, string> = { closeIcon: '#ff4001', withdraw10: '#119415' };

/** Shows each icon in its own colours, and in white, as on most screens. */
export const Icons = () => (
  <Section title="Icons">
    {Object.entries(tables).map(([table, entries]) => (
      <Sample key={table} name={table} row>
        {Object.entries(entries).map(([name, svg]) => (
          <View key={name} style={styles.entry}>
            <View style={styles.sizes}>
              <SvgDrawing svg={svg} width={32} height={32} />
              <Icon name={svg} width={20} height={20} fillColor={fixedColours[name]} />
            </View>
            <TextView extraSmallLight truncate fontSize={10}>
              {name}
            </TextView>
          </View>
        ))}
      </Sample>
    ))}
  </Section>
);

/**
 * The fixed width lets the cells line up in columns; a long name is truncated instead of widening
 * its cell.
 */
const styles = StyleSheet.create({
  entry: { width: 72, alignItems: 'center', gap: 4 },
  sizes: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    padding: 4,
    borderRadius: 4,
    backgroundColor: palette.emptyState,
  },
});
