package android.graphics;

import java.io.IOException;
import java.io.OutputStream;

/** While the system property "fullDisk" is set, there is room for only a part of its file. */
public class Bitmap {
  public enum Config { ARGB_8888 }
  public enum CompressFormat { JPEG }
  public static Bitmap createBitmap(int width, int height, Config config) { return new Bitmap(); }
  public void eraseColor(int color) {}
  public boolean compress(CompressFormat format, int quality, OutputStream out) {
    boolean full = Boolean.getBoolean("fullDisk");
    try {
      out.write((full ? "pic" : "picture").getBytes());
      return !full;
    } catch (IOException failure) {
      return false;
    }
  }
  public void recycle() {}
}

public class Color {
  public static final int WHITE = -1;
}

public class Matrix {}

public class Rect {}
