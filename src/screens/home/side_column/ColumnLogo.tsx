import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { VesksWordmark } from '@/ui/brand/VesksWordmark';
import { Picture } from '@/ui/picture/Picture';

/** The organization's logo at the top of the column, or the product's own. */
export function ColumnLogo() {
  const logo = useSelector(activeOrganizationSelector).brand_icon;
  return (
    <View style={styles.logo}>
      {logo ? (
        <Picture isAtStart fit="contain" uri={logo} />
      ) : (
        <VesksWordmark width={94} height={32} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { width: 122, height: 32, marginStart: 12, marginBottom: 24 },
});
