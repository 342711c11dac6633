import { StyleSheet, View } from 'react-native';
import { Messages } from '@/config/Messages';
import { lazyComponent } from '@/ui/lazyComponent';
import { Text } from '@/ui/Text';
import type { StartupState } from './runStartupChecks';
import { storePage } from './storePage';
import { UpdateView } from './UpdateView';

const MaintenanceAnimation = lazyComponent(
  async () => (await import('./MaintenanceAnimation')).MaintenanceAnimation,
);

/** Tells the customer why the app doesn't open. */
export function StartupProblem({ problem }: Required<Pick<StartupState, 'problem'>>) {
  switch (problem) {
    case 'updateRequired':
      return (
        <UpdateView
          message={`There is a newer version available for download! Please update the app by visiting ${storePage.store}`}
        />
      );
    case 'unsupported':
      return <UpdateView message="Current version no longer supported. Please update" />;
    case 'maintenance':
      return (
        <>
          <View style={styles.animation}>
            <MaintenanceAnimation />
          </View>
          <Text style={styles.text}>
            We are updating system to make it more convenient for you.
          </Text>
          <Text style={[styles.text, styles.apart]}>
            Please accept our apologies and you are welcome back soon.
          </Text>
        </>
      );
    case 'noData':
      return <Text style={[styles.text, styles.apart]}>{Messages.requestError}</Text>;
  }
}

const styles = StyleSheet.create({
  // As high as the drawing, whose code may come later.
  animation: { height: 200 },
  text: { color: '#fff', textAlign: 'center' },
  apart: { marginTop: 15 },
});
