const { withMainApplication } = require('expo/config-plugins');
const replaceGenerated = require('./replaceGenerated');

const imports = `
import android.os.SystemClock
import com.facebook.react.modules.network.NetworkingModule
import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.File
import java.io.IOException
import java.util.concurrent.TimeUnit
import java.util.concurrent.atomic.AtomicLong
import java.util.concurrent.atomic.AtomicReference
import okhttp3.Cache
import okhttp3.ConnectionPool
import okhttp3.RequestBody
import okio.BufferedSink
`;

const clientSetUp = `
    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
        .connectTimeout(4, TimeUnit.SECONDS)
        .readTimeout(20, TimeUnit.SECONDS)
        .build()
    }
    val cache = Cache(File(cacheDir, "http-cache"), 10L * 1024 * 1024)
    val newConnections = { ConnectionPool(5, 1, TimeUnit.MINUTES) }
    val connections = AtomicReference(newConnections())
    val lastAsked = AtomicLong()
    NetworkingModule.setCustomClientBuilder { client ->
      client.connectionPool(connections.get())
      client.cache(cache)
      client.readTimeout(0, TimeUnit.SECONDS)
      client.pingInterval(10, TimeUnit.SECONDS)
      client.build().dispatcher.run { maxRequestsPerHost = maxRequests }
      client.addInterceptor { chain ->
        val now = SystemClock.elapsedRealtime()
        if (now - lastAsked.getAndSet(now) > 60_000) connections.get().evictAll()
        val request = chain.request().run {
          if (header("x-access-token") == null) this
          else newBuilder().header("Cache-Control", "no-store").build()
        }
        val once = request.body?.let { request.newBuilder().method(request.method, SentOnce(it)).build() }
        try {
          chain.proceed(once ?: request)
        } catch (failure: IOException) {
          connections.set(newConnections())
          throw failure
        }
      }
    }
`;

const requestBodyClass = `
private class SentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}
`;

/**
 * Configures the network so that no request is sent twice, and none waits for a dead connection:
 * - **Requests with a body are sent once.** By default, Android repeats them after a connection
 *   error. The server may have processed the first one, so a payment would be made twice.
 * - **New connections after a minute without requests, and after an error.** While the phone
 *   sleeps, servers close connections without notice. All requests to a server share one
 *   connection, so none would get a response.
 * - **A ping every 10 seconds** detects dead connections in time. It keeps the phone awake, so
 *   unused connections close after a minute.
 * - **No limit of 5 requests per server.** If these hang, a payment would wait for them before its
 *   own timeout starts.
 * - **4 seconds to connect.** By default, Android waits much longer before it tries the server's
 *   next address.
 * - **Images time out after 20 seconds without data.** They use a client of their own. Five images
 *   that hang would block all others from that server. Requests of the script have their own
 *   timeouts.
 *
 * Responses to signed-in users are not cached, since they contain personal data. By default, they
 * stay in the cache after a logout.
 */
module.exports = (config) =>
  withMainApplication(config, (application) => {
    replaceGenerated(application, /^package .+\n/, `$&${imports}`);
    replaceGenerated(application, /super\.onCreate\(\)\n/, `$&${clientSetUp}`);
    application.modResults.contents += requestBodyClass;
    return application;
  });
