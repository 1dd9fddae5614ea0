package android.graphics;

import java.io.OutputStream;

public class Bitmap {
  public enum Config { ARGB_8888 }
  public enum CompressFormat { JPEG }
  public static Bitmap createBitmap(int width, int height, Config config) { return null; }
  public void eraseColor(int color) {}
  public boolean compress(CompressFormat format, int quality, OutputStream out) { return true; }
  public void recycle() {}
}

public class Color {
  public static final int WHITE = -1;
}

public class Matrix {}

public class Rect {}
