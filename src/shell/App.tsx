import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { APP_VERSION_FILE } from '../core/endpoints';

export function App() {
  const [answer, setAnswer] = useState('Asking the sandbox…');
  useEffect(() => {
    fetch(APP_VERSION_FILE)
      .then((response) => response.text())
      .then(setAnswer, (error: Error) => setAnswer(`No answer: ${error.message}`));
  }, []);
  return (
    <View style={styles.page}>
      <Text style={styles.title}>Zorvani</Text>
      <Text style={styles.text}>{answer}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 16, backgroundColor: '#0b0f1a' },
  title: { color: '#fff', fontSize: 28 },
  text: { color: '#9aa4bf', marginTop: 12 },
});
