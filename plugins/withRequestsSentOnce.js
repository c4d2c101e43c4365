const { withMainApplication } = require('expo/config-plugins');

const imports = `
import com.facebook.react.modules.network.NetworkingModule
import okhttp3.RequestBody
import okio.BufferedSink
`;

const setUp = `
    NetworkingModule.setCustomClientBuilder { client ->
      client.addInterceptor { chain ->
        val request = chain.request()
        val once = request.body?.let { request.newBuilder().method(request.method, SentOnce(it)).build() }
        chain.proceed(once ?: request)
      }
    }
`;

const sentOnce = `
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
 */
module.exports = (config) =>
  withMainApplication(config, (application) => {
    const parts = /^(package .+\n)([^]*super\.onCreate\(\)\n)([^]*)$/.exec(
      application.modResults.contents,
    );
    if (!parts) throw new Error('The generated MainApplication has no onCreate to add to.');
    const [, name, start, rest] = parts;
    application.modResults.contents = [name, imports, start, setUp, rest, sentOnce].join('');
    return application;
  });
