const { withMainActivity, withMainApplication } = require('expo/config-plugins');
const insertCode = require('./insertCode');

const application = {
  oneShotBody: [
    `import com.facebook.react.modules.network.OkHttpClientProvider
import com.facebook.react.modules.network.ReactCookieJarContainer
import java.util.concurrent.TimeUnit
import okhttp3.Dispatcher
import okhttp3.RequestBody
import okio.BufferedSink

/** OkHttp sends such a body only once. It repeats other requests whose connection breaks, even the order of a shopper. */
private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}
`,
    /^class MainApplication /m,
    0,
  ],
  client: [
    `    val client by lazy {
      OkHttpClientProvider.createClientBuilder(this)
        .connectTimeout(10, TimeUnit.SECONDS)
        // If a connection doesn't answer until the next ping, it is closed, with its requests. On a slow line, a shorter
        // interval could end an order that is under way.
        .pingInterval(30, TimeUnit.SECONDS)
        .addInterceptor { chain ->
          val request = chain.request()
          val body = request.body?.let { OneShotBody(it) }
          chain.proceed(request.newBuilder().method(request.method, body).build())
        }
        .build()
    }
    // The clients of requests and pictures share their connections.
    OkHttpClientProvider.setOkHttpClientFactory {
      client.newBuilder()
        .cookieJar(ReactCookieJarContainer()) // React Native and Expo each change the one of their client.
        .dispatcher(Dispatcher().apply { maxRequestsPerHost = 20 }) // With five, slow requests would hold up the others.
        .build()
    }`,
    /^ +loadReactNative\(this\)/m,
    0,
  ],
};

const activity = {
  connectionImports: [
    `import com.facebook.react.modules.network.OkHttpClientProvider
import kotlin.concurrent.thread`,
    /^import android\.os\.Build$/m,
    0,
  ],
  idleConnections: [
    `  override fun onStart() {
    super.onStart()
    // Mobile networks forget idle connections without telling the phone: requests that use them get no answer.
    // Android allows no network operation on the main thread, and closing a connection is one.
    thread { OkHttpClientProvider.getOkHttpClient().connectionPool.evictAll() }
  }
`,
    /override fun onCreate\(/,
    0,
  ],
};

/**
 * Changes how Android sends the app's requests: it never sends a POST or PUT twice, and soon gives up connections that no
 * longer work.
 */
module.exports = (app) =>
  withMainActivity(
    withMainApplication(app, (config) => insertCode(config, application)),
    (config) => insertCode(config, activity),
  );
