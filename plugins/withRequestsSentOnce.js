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
        val request = chain.request()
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
 * When a connection breaks, Android sends the request again by itself, though the server may have carried
 * it out: a payment would be made twice. What has a body is sent once.
 *
 * So it must not be sent to where nobody listens any more: while the phone sleeps, the other side forgets
 * its connections. After a minute without requests there are new ones. So there are after a failure, since
 * all requests to a server share one connection: when it dies without a word, none would be answered. A sign of
 * life every ten seconds finds that out before anybody's patience ends. It keeps the phone awake, so connections
 * that nobody uses are closed after a minute.
 *
 * Left to itself, Android also has no more than five requests under way to a server. When these hang, a
 * payment would wait for them, and its time would not even have begun. And of a server's addresses it
 * tries the first without end, where a browser soon goes on to the next: four seconds are enough for a slow
 * line to connect.
 *
 * Pictures come by connections of their own, and nobody limits their time: five that hang would keep all
 * later ones of their server away. So they give up after twenty seconds of silence. Requests say themselves
 * how long they wait.
 */
module.exports = (config) =>
  withMainApplication(config, (application) => {
    replaceGenerated(application, /^package .+\n/, `$&${imports}`);
    replaceGenerated(application, /super\.onCreate\(\)\n/, `$&${clientSetUp}`);
    application.modResults.contents += requestBodyClass;
    return application;
  });
