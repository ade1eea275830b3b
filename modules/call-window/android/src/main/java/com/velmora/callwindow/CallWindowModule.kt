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

  private var task = 0

  override fun definition() = ModuleDefinition {
    Name("CallWindow")

    Function("mayCoverOthers") {
      Settings.canDrawOverlays(context)
    }

    Function("askToCoverOthers") {
      val settings = Intent(Settings.ACTION_MANAGE_OVERLAY_PERMISSION, Uri.parse("package:${context.packageName}"))
      context.startActivity(settings.addFlags(Intent.FLAG_ACTIVITY_NEW_TASK))
    }

    Function("ring") { title: String? ->
      val call = IncomingCall(context)
      if (title == null) call.end() else call.ring(title)
    }

    Function("callIsOn") { isOn: Boolean ->
      OngoingCall.change(isOn)
    }

    // React Native stops the timers of an app that was left, unless a task runs.
    Function("keepTimers") { isOn: Boolean ->
      val scripts = context as ReactContext
      UiThreadUtil.runOnUiThread {
        val tasks = HeadlessJsTaskContext.getInstance(scripts)
        tasks.finishTask(task)
        if (isOn) task = tasks.startTask(HeadlessJsTaskConfig("timers", Arguments.createMap(), 0, true))
      }
    }

    // The scripts may end during a call, and start again in the same process.
    OnDestroy {
      OngoingCall.change(false)
      HeadlessJsTaskContext.getInstance(context as ReactContext).finishTask(task)
    }
  }
}
