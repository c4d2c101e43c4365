package com.zorvani.fault

import android.content.Context
import android.os.Handler
import android.os.Looper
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

/** So many milliseconds a script update has to go back to the last good package and start that. */
private const val RECOVERY = 10_000L

private class ClosedAfterFault : ReactNativeHostHandler {
  private val main = Handler(Looper.getMainLooper())

  override fun onReactInstanceException(useDeveloperSupport: Boolean, exception: Exception) {
    val patience = if (UpdatesController.instance.isActiveController) RECOVERY else 0L
    main.postDelayed({ throw exception }, patience)
  }

  override fun onDidCreateReactInstance(useDeveloperSupport: Boolean, reactContext: ReactContext) {
    main.removeCallbacksAndMessages(null)
  }
}
