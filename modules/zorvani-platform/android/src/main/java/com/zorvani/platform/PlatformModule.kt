package com.zorvani.platform

import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class PlatformModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("ZorvaniPlatform")

    AsyncFunction("isOwnApk") { path: String ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      context.packageManager.getPackageArchiveInfo(path, 0)?.packageName == context.packageName
    }

    // Not on the default queue: the removal of the session's tokens would wait there until the web
    // view has started.
    AsyncFunction("clearWebData") {
      CookieManager.getInstance().run {
        removeAllCookies(null)
        // Otherwise, the cookies would return if the app is closed within the next seconds.
        flush()
      }
      WebStorage.getInstance().deleteAllData()
    }.runOnQueue(appContext.backgroundCoroutineScope)
  }
}
