/** Whether this build may keep a Home Assistant link. A browser cannot keep the key safe. */
export type HaSupport = boolean;
