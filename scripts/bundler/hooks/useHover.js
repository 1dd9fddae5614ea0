// No button of the app changes under a mouse. react-native-web's own hook leaves two listeners on every button
// that a mouse has crossed, and they keep the element it came from, with all of that element's closed screen.
export default function useHover() {}
