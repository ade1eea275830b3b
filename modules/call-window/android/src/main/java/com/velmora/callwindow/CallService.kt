package com.velmora.callwindow

import android.Manifest.permission
import android.app.Notification
import android.app.NotificationChannel
import android.app.NotificationManager
import android.app.PendingIntent
import android.app.Service
import android.content.Context
import android.content.Intent
import android.content.pm.PackageManager.PERMISSION_GRANTED
import android.content.pm.ServiceInfo
import android.os.Build
import android.os.IBinder
import android.util.Log

private const val CHANNEL = "ongoing-call"

/** Opens the app as its icon does. */
internal fun Context.opensApp(): PendingIntent? =
  packageManager.getLaunchIntentForPackage(packageName)?.let {
    PendingIntent.getActivity(this, 0, it, PendingIntent.FLAG_IMMUTABLE)
  }

/** Android stops the camera and the microphone of an app that its user has left, unless a notice tells of them. */
class CallService : Service() {
  override fun onBind(intent: Intent?): IBinder? = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    try {
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.R) startForeground(1, notice(), usedDevices())
      else startForeground(1, notice())
    } catch (error: RuntimeException) {
      Log.w("CallService", "The call ends its sound when the app is left", error)
      stopSelf()
    }
    return START_NOT_STICKY
  }

  /** Naming one that the user doesn't allow is an error. */
  private fun usedDevices() =
    mapOf(
      permission.CAMERA to ServiceInfo.FOREGROUND_SERVICE_TYPE_CAMERA,
      permission.RECORD_AUDIO to ServiceInfo.FOREGROUND_SERVICE_TYPE_MICROPHONE
    ).filterKeys { checkSelfPermission(it) == PERMISSION_GRANTED }.values.sum()

  private fun notice(): Notification {
    val builder = if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O) {
      getSystemService(NotificationManager::class.java)
        .createNotificationChannel(NotificationChannel(CHANNEL, "Ongoing calls", NotificationManager.IMPORTANCE_LOW))
      Notification.Builder(this, CHANNEL)
    } else {
      Notification.Builder(this)
    }
    return builder
      .setSmallIcon(android.R.drawable.stat_sys_phone_call)
      .setContentTitle("Call in progress")
      .setContentIntent(opensApp())
      .setOngoing(true)
      .build()
  }
}
