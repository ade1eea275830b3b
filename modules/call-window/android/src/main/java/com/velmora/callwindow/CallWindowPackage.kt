package com.velmora.callwindow

import android.app.Activity
import android.content.Context
import android.content.Intent
import android.os.Build
import android.os.Bundle
import android.view.WindowManager.LayoutParams
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactActivityLifecycleListener
import java.lang.ref.WeakReference

/** Expo finds it by its name and tells it of the app's window. */
class CallWindowPackage : Package {
  override fun createReactActivityLifecycleListeners(activityContext: Context): List<ReactActivityLifecycleListener> =
    listOf(OngoingCall)
}

/** During a call the app also shows on a locked phone, and may be left. The call may have begun before its window. */
internal object OngoingCall : ReactActivityLifecycleListener {
  private var window = WeakReference<Activity>(null)
  private var isOn = false

  fun change(isOn: Boolean) {
    this.isOn = isOn
    window.get()?.let { it.runOnUiThread { follow(it) } }
  }

  override fun onCreate(activity: Activity, savedInstanceState: Bundle?) {
    window = WeakReference(activity)
    if (isOn) follow(activity)
  }

  /** Only an app in front may start the service. */
  override fun onResume(activity: Activity) {
    if (isOn) follow(activity)
  }

  private fun follow(activity: Activity) {
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O_MR1) {
      activity.setShowWhenLocked(isOn)
      activity.setTurnScreenOn(isOn)
    } else {
      val flags = LayoutParams.FLAG_SHOW_WHEN_LOCKED or LayoutParams.FLAG_TURN_SCREEN_ON
      if (isOn) activity.window.addFlags(flags) else activity.window.clearFlags(flags)
    }
    val service = Intent(activity, CallService::class.java)
    try {
      if (isOn) activity.startService(service) else activity.stopService(service)
    } catch (_: IllegalStateException) {
      // Not in front yet: it comes with the next onResume.
    }
  }
}
