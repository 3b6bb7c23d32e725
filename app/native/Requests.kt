package requests

import android.content.Context
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.File
import java.io.IOException
import java.net.Inet6Address
import java.net.ProtocolException
import java.util.concurrent.TimeUnit
import okhttp3.Cache
import okhttp3.ConnectionPool
import okhttp3.Dns
import okhttp3.OkHttpClient

/** Changes how Android sends the app's requests. */
fun changeRequests(context: Context) {
  // React Native has the same cache. All clients share this one, because two caches can't use the same folder.
  val cache = Cache(File(context.cacheDir, "http-cache"), 10L * 1024 * 1024)
  OkHttpClientProvider.setOkHttpClientFactory {
    OkHttpClientProvider.createClientBuilder()
      .cache(cache)
      .dns(IPv4First)
      // React Native has no limit, so a second address would never be tried.
      .connectTimeout(10, TimeUnit.SECONDS)
      .leaveDeadConnections()
      .sendOnce()
      .build()
  }
}

/** Some Wi-Fis offer IPv6, but don't forward it. */
private object IPv4First : Dns {
  override fun lookup(hostname: String) = Dns.SYSTEM.lookup(hostname).sortedBy { it is Inet6Address }
}

/**
 * After a pause, the phone's network may have forgotten a connection. Android only leaves it after a timeout, not when the app cancels
 * a request, as it does after 30 s. Without this timeout, all further requests would fail for several minutes. It is only a little
 * shorter than 30 s, because some servers are slow.
 */
private fun OkHttpClient.Builder.leaveDeadConnections() = addInterceptor { chain ->
  val request = chain.request()
  if (request.body == null) chain.withReadTimeout(28, TimeUnit.SECONDS).proceed(request) else chain.proceed(request)
}

/**
 * If the connection breaks, Android would send a request again, although the server may have processed it. Customers would then pay
 * twice for a reward. Requests without a body only read or delete something, so repeating them does no harm.
 */
private fun OkHttpClient.Builder.sendOnce(): OkHttpClient.Builder {
  val connections = ConnectionPool()
  return connectionPool(connections)
    .addInterceptor { chain ->
      // Uses a new connection, because the server may already have closed an idle one. The request would then fail.
      if (chain.request().body != null) connections.evictAll()
      chain.proceed(chain.request())
    }
    .addNetworkInterceptor { chain ->
      try {
        chain.proceed(chain.request())
      } catch (error: IOException) {
        // After a `ProtocolException`, the request isn't sent again.
        throw if (chain.request().body == null) error else ProtocolException("$error").initCause(error)
      }
    }
}
