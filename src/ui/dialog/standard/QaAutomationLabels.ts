/** The test ids of the controls of dialogs and overlays. What is spoken is their text. */
export const QaAutomationLabels = {
  AccessibilityLabelDialogCloseXButton: 'app_dialog_close_x_button',
  AccessibilityLabelDialogPrimaryCTAButton: 'app_dialog_primary_cta_button',
  AccessibilityLabelDialogSecondaryCTAButton: 'app_dialog_secondary_cta_button',
  AccessibilityLabelOverlayAchievementsFTUE: 'app_overlay_achievements_ftue',
  AccessibilityLabelOverlayCloseXButton: 'app_overlay_close_x_button',
  AccessibilityLabelStandardDialog: 'app_standard_dialog',
} as const;
