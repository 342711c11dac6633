package com.tarvel.shop

import com.facebook.react.modules.network.OkHttpClientProvider
import java.io.IOException
import java.net.Socket
import java.net.SocketTimeoutException
import okhttp3.Interceptor
import okhttp3.MediaType
import okhttp3.Protocol
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/** How many idle connections an OkHttp client keeps. */
private const val MAX_IDLE_CONNECTIONS = 5

/**
 * OkHttp repeats a request if its connection breaks before the response. The server may have processed the
 * first one, so a repeated POST could place a second order. OkHttp sends a one-shot body only once.
 */
private object SendPostsOnce : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val body = request.body
    if (request.method != "POST" || body == null) return chain.proceed(request)
    val oneShot = request.newBuilder().post(OneShotBody(body)).build()
    repeat(MAX_IDLE_CONNECTIONS) {
      try {
        return chain.proceed(oneShot)
      } catch (_: ClosedConnectionException) {
        // Nothing was sent: OkHttp may try another connection.
      }
    }
    return chain.proceed(oneShot)
  }
}

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun contentType(): MediaType? = body.contentType()

  override fun contentLength(): Long = body.contentLength()

  override fun isOneShot(): Boolean = true

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}

private class ClosedConnectionException : IOException("The server has closed the connection")

/**
 * Many servers close an idle HTTP/1 connection after five seconds. OkHttp checks a reused connection for that
 * only if it was idle for ten. Otherwise it relies on repeating the request, which a one-shot body prevents.
 */
private object CheckConnection : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val connection = chain.connection()
    if (request.method == "POST" && connection?.protocol() == Protocol.HTTP_1_1) {
      if (isClosed(connection.socket())) throw ClosedConnectionException()
    }
    return chain.proceed(request)
  }

  private fun isClosed(socket: Socket): Boolean =
    try {
      val timeout = socket.soTimeout
      try {
        socket.soTimeout = 1
        // Reads the end of the stream, or a message that says why the server closes the connection.
        socket.getInputStream().read()
      } finally {
        socket.soTimeout = timeout
      }
      true
    } catch (_: SocketTimeoutException) {
      false
    } catch (_: IOException) {
      true
    }
}

/** Call this before React Native loads. It applies to `fetch` and to `XMLHttpRequest`. */
fun sendPostsOnce() {
  OkHttpClientProvider.setOkHttpClientFactory {
    OkHttpClientProvider.createClientBuilder()
      .addInterceptor(SendPostsOnce)
      .addNetworkInterceptor(CheckConnection)
      .build()
  }
}
