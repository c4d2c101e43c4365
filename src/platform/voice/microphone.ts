export interface Microphone {
  /** From 0 to 255. */
  volume: () => number;
  close: () => void;
}

const silentMicrophone: Microphone = { volume: () => 0, close: () => {} };

/** Returns a silent microphone if there is none, or the user refuses the permission. */
export async function openMicrophone(): Promise<Microphone> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    const context = new AudioContext();
    const analyser = context.createAnalyser();
    context.createMediaStreamSource(stream).connect(analyser);
    const samples = new Uint8Array(analyser.fftSize);
    return {
      volume() {
        analyser.getByteTimeDomainData(samples);
        // The samples of silence are 128.
        return Math.min(255, 2 * Math.max(...samples.map((value) => Math.abs(value - 128))));
      },
      close() {
        stream.getTracks().forEach((track) => track.stop());
        void context.close();
      },
    };
  } catch {
    return silentMicrophone;
  }
}
