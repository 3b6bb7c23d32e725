package requests

import android.content.Context
import android.os.SystemClock
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.File
import java.io.IOException
import java.net.Inet6Address
import java.net.ProtocolException
import java.util.Collections
import java.util.WeakHashMap
import java.util.concurrent.TimeUnit
import java.util.concurrent.atomic.AtomicLong
import okhttp3.Cache
import okhttp3.ConnectionPool
import okhttp3.Dispatcher
import okhttp3.Dns
import okhttp3.OkHttpClient
import okhttp3.internal.connection.RealConnection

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
      // By default, only five requests to a server run at once. A redemption could then wait for others that get no answer.
      .dispatcher(Dispatcher().apply { maxRequestsPerHost = 20 })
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
 * If the network breaks, Android only leaves a connection after a timeout, not when the app cancels a request, as it does after 30 s.
 * Without this timeout, further requests could wait for the same connection for several minutes. It is only a little shorter than 30 s,
 * because some servers are slow.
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
  val pool = ConnectionPool()
  val connections = Collections.newSetFromMap(WeakHashMap<RealConnection, Boolean>())
  val answeredAt = AtomicLong()

  // Makes further requests use new connections. `evictAll` only closes idle ones, but over HTTP/2, requests also share those in use.
  fun leaveConnections() = synchronized(connections) {
    for (connection in connections) synchronized(connection) { connection.noNewExchanges = true }
    connections.clear()
    pool.evictAll()
    // Otherwise, each request until the next answer would open another connection.
    answeredAt.set(SystemClock.elapsedRealtime())
  }
  return connectionPool(pool)
    .addInterceptor { chain ->
      // The server may already have closed a connection, or the phone's network may have forgotten it. So requests with a body always
      // use a new one, and others do after a pause of a minute.
      val isAfterPause = SystemClock.elapsedRealtime() - answeredAt.get() > 60_000
      if (chain.request().body != null || isAfterPause) leaveConnections()
      chain.proceed(chain.request())
    }
    .addNetworkInterceptor { chain ->
      synchronized(connections) { connections.add(chain.connection() as RealConnection) }
      try {
        chain.proceed(chain.request()).also { answeredAt.set(SystemClock.elapsedRealtime()) }
      } catch (error: IOException) {
        // The next request must not use the same connection, for example when the app asks whether a reward was redeemed. This doesn't
        // apply to pictures that left the screen before they were loaded: the app has cancelled these requests itself.
        if (chain.request().body != null || !chain.call().isCanceled()) leaveConnections()
        // After a `ProtocolException`, the request isn't sent again.
        throw if (chain.request().body == null) error else ProtocolException("$error").initCause(error)
      }
    }
}
