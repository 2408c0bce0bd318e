declare module '@react-native-picker/picker/dist/module/Picker.web' {
  export { Picker as default } from '@react-native-picker/picker';
}
