/*
 * Swaps its children for a message and a button once one of them throws while rendering. The flag
 * in the state decides which of the two is drawn: React sets it after an error, and the button
 * clears it. Errors in event handlers and promises don't pass through here.
 */
import { Component, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

interface State {
  hasFailed: boolean;
}

/** Stands around the whole app: an error thrown while drawing shows a way on, not a blank screen. */
export class ErrorBoundary extends Component<{ children: ReactNode }, State> {
  override state: State = { hasFailed: false };

  /**
   * React calls this during rendering, so it must have no side effects.
   */
  static getDerivedStateFromError(): State {
    return { hasFailed: true };
  }

  override render() {
    // After a press the children mount afresh, without their earlier state. If they throw again,
    // the message returns.
    if (!this.state.hasFailed) return this.props.children;
    return (
      <View style={styles.box}>
        <Text style={styles.text}>Something went wrong. Please try again later.</Text>
        <Pressable
          accessibilityRole="button"
          onPress={() => this.setState({ hasFailed: false })}
          style={styles.button}
        >
          <Text style={styles.buttonText}>TRY AGAIN</Text>
        </Pressable>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 24 },
  text: { fontSize: 16, textAlign: 'center', color: '#12477A' },
  button: {
    paddingHorizontal: 24,
    paddingVertical: 14,
    borderRadius: 8,
    backgroundColor: '#59D8FD',
  },
  buttonText: { fontWeight: '700', color: '#12477A' },
});
