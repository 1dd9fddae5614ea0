package android.os;

import java.io.Closeable;
import java.io.File;
import java.io.FileInputStream;
import java.io.FileNotFoundException;
import java.io.IOException;

public class Build {
  public static class VERSION {
    public static final int SDK_INT = Integer.getInteger("sdk", 24);
  }

  public static class VERSION_CODES {
    public static final int P = 28;
    public static final int S = 31;
    public static final int TIRAMISU = 33;
  }
}

public class Bundle {}

public class Environment {
  @Deprecated public static File getExternalStorageDirectory() { return new File(System.getProperty("home")); }
}

public class ParcelFileDescriptor implements Closeable {
  public static final int MODE_READ_ONLY = 1 << 28;
  public final FileInputStream content;
  private ParcelFileDescriptor(FileInputStream content) { this.content = content; }
  public static ParcelFileDescriptor open(File file, int mode) throws FileNotFoundException {
    return new ParcelFileDescriptor(new FileInputStream(file));
  }
  public void close() throws IOException { content.close(); }
}

public class SystemClock {
  public static long elapsedRealtime() { return 0; }
}
