/** React Native schedules React's work between the frames. */
export {};
