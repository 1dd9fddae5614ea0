package android.provider;

import android.content.ContentResolver;

public interface OpenableColumns {
  String DISPLAY_NAME = "_display_name";
}

public class Settings {
  public static class Global {
    public static final String ADB_ENABLED = "adb_enabled";
    public static final String AUTO_TIME = "auto_time";
    public static final String AUTO_TIME_ZONE = "auto_time_zone";
    public static final String BOOT_COUNT = "boot_count";
    public static int getInt(ContentResolver resolver, String name, int otherwise) { return otherwise; }
  }
}
