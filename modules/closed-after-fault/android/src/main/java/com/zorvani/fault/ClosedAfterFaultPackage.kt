package com.zorvani.fault

import android.content.Context
import android.os.Handler
import android.os.Looper
import android.os.SystemClock
import com.facebook.react.bridge.ReactContext
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactNativeHostHandler
import expo.modules.updates.UpdatesController

/**
 * After a fatal error React Native takes all views down and leaves an empty screen. This ends the process
 * instead: the crash is reported, and the user can open the app again.
 */
class ClosedAfterFaultPackage : Package {
  override fun createReactNativeHostHandlers(context: Context): List<ReactNativeHostHandler> =
    listOf(ClosedAfterFault())
}

/** A script update that fails within these milliseconds of its start makes way for the last good one. */
private const val START = 30_000L

/** So many milliseconds that may take. */
private const val RECOVERY = 10_000L

private class ClosedAfterFault : ReactNativeHostHandler {
  private val main = Handler(Looper.getMainLooper())
  private var startedAt = SystemClock.uptimeMillis()

  override fun onReactInstanceException(useDeveloperSupport: Boolean, exception: Exception) {
    val isStarting = SystemClock.uptimeMillis() - startedAt < START
    val isRecovering = isStarting && UpdatesController.instance.isActiveController
    main.postDelayed({ throw exception }, if (isRecovering) RECOVERY else 0L)
  }

  override fun onDidCreateReactInstance(useDeveloperSupport: Boolean, reactContext: ReactContext) {
    startedAt = SystemClock.uptimeMillis()
    main.removeCallbacksAndMessages(null)
  }
}
