package android.net;

import java.io.File;
import java.io.IOException;
import java.net.InetAddress;
import java.net.Socket;
import java.util.List;
import org.jetbrains.annotations.Nullable;

/** A phone without a Wi-Fi, whose sockets go the usual way. */
public class ConnectivityManager {
  @Deprecated public Network[] getAllNetworks() { return new Network[0]; }
  public @Nullable NetworkCapabilities getNetworkCapabilities(@Nullable Network network) { return null; }
  public @Nullable LinkProperties getLinkProperties(@Nullable Network network) { return null; }
}

public class LinkAddress {
  public InetAddress getAddress() { return null; }
}

public class LinkProperties {
  public List<LinkAddress> getLinkAddresses() { return null; }
}

public class Network {
  public void bindSocket(Socket socket) throws IOException {}
}

public class NetworkCapabilities {
  public static final int TRANSPORT_WIFI = 1;
  public static final int TRANSPORT_VPN = 4;
  public boolean hasTransport(int transport) { return false; }
}

public class Uri {
  private final String text;
  private Uri(String text) { this.text = text; }
  public static Uri parse(String text) { return new Uri(text); }
  public static Uri fromFile(File file) { return parse(file.toURI().toASCIIString().replace("file:/", "file:///")); }
  public String toString() { return text; }
}
