package com.zorvani.platform

import android.content.Context
import android.os.Handler
import android.os.Looper
import com.facebook.react.bridge.ReactContext
import com.facebook.react.bridge.ReactMarker
import com.facebook.react.bridge.ReactMarkerConstants
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactNativeHostHandler
import expo.modules.updates.UpdatesController

/**
 * After a fatal error, React Native removes all views and leaves an empty screen. This ends the process
 * instead: the crash is reported, and the user can open the app again.
 */
class CloseAfterCrashPackage : Package {
  override fun createReactNativeHostHandlers(context: Context): List<ReactNativeHostHandler> =
    listOf(CloseAfterCrash())
}

/**
 * A script update that fails before it has rendered anything is replaced with the last good one. This is
 * how long that may take.
 */
private const val RECOVERY_TIMEOUT_MS = 10_000L

private class CloseAfterCrash : ReactNativeHostHandler {
  private val mainHandler = Handler(Looper.getMainLooper())

  @Volatile private var hasRendered = false

  init {
    ReactMarker.addListener { name, _, _ ->
      if (name == ReactMarkerConstants.CONTENT_APPEARED) hasRendered = true
    }
  }

  override fun onReactInstanceException(useDeveloperSupport: Boolean, exception: Exception) {
    val isRecovering = !hasRendered && UpdatesController.instance.isActiveController
    mainHandler.postDelayed({ throw exception }, if (isRecovering) RECOVERY_TIMEOUT_MS else 0L)
  }

  override fun onDidCreateReactInstance(useDeveloperSupport: Boolean, reactContext: ReactContext) {
    mainHandler.removeCallbacksAndMessages(null)
  }
}
