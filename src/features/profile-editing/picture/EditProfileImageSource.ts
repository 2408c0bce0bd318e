/** Where a new picture comes from. */
export const EditProfileImageSource = { None: 0, Gallery: 1, Camera: 2, Facebook: 3 } as const;
export type EditProfileImageSource = (typeof EditProfileImageSource)[keyof typeof EditProfileImageSource];
