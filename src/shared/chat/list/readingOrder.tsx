import { Children } from 'react';
import { Platform, ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';

/**
 * For an inverted list. A screen reader and the Tab key follow the order of a page's elements, which there is from the
 * newest to the oldest. Turned round twice, the rows lie where they did.
 */
export const IN_READING_ORDER = Platform.OS === 'web' && {
  renderScrollComponent: (props: ScrollViewProps) => <InReadingOrder {...props} />,
};

const InReadingOrder = ({ children, contentContainerStyle, ...scroll }: ScrollViewProps) => (
  <ScrollView {...scroll} contentContainerStyle={[contentContainerStyle, styles.turned]}>
    {Children.toArray(children).reverse()}
  </ScrollView>
);

const styles = StyleSheet.create({ turned: { flexDirection: 'column-reverse', justifyContent: 'flex-start' } });
