package com.velmora.callwindow

import android.content.Context
import android.content.Intent
import android.net.Uri
import android.provider.Settings
import com.facebook.react.bridge.Arguments
import com.facebook.react.bridge.ReactContext
import com.facebook.react.bridge.UiThreadUtil
import com.facebook.react.jstasks.HeadlessJsTaskConfig
import com.facebook.react.jstasks.HeadlessJsTaskContext
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Android brings an app to the front from the background only if its user lets it cover other apps. */
class CallWindowModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("CallWindow")

    Function("mayCoverOthers") {
      Settings.canDrawOverlays(context)
    }

    Function("askToCoverOthers") {
      val settings = Intent(Settings.ACTION_MANAGE_OVERLAY_PERMISSION, Uri.parse("package:${context.packageName}"))
      context.startActivity(settings.addFlags(Intent.FLAG_ACTIVITY_NEW_TASK))
    }

    Function("callIsOn") { isOn: Boolean ->
      OngoingCall.change(isOn)
    }

    // Without a task, the scripts' timers stop when the app is left. It ends when the scripts say so.
    Function("startTask") { name: String ->
      val scripts = context as ReactContext
      UiThreadUtil.runOnUiThread {
        HeadlessJsTaskContext.getInstance(scripts)
          .startTask(HeadlessJsTaskConfig(name, Arguments.createMap(), 0, true))
      }
    }
  }
}
