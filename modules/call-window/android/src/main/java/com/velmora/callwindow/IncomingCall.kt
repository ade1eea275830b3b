package com.velmora.callwindow

import android.app.Notification
import android.app.NotificationChannel
import android.app.NotificationManager
import android.app.Service
import android.content.Context
import android.content.Intent
import android.media.AudioAttributes
import android.media.AudioManager
import android.media.RingtoneManager
import android.os.Build
import android.util.Log
import com.facebook.react.HeadlessJsTaskService
import com.facebook.react.bridge.Arguments
import com.facebook.react.bridge.UiThreadUtil
import com.facebook.react.jstasks.HeadlessJsTaskConfig

private const val CHANNEL = "incoming-call"
private const val NOTICE = 2

/** Longer than the app lets it ring. Without the service Android may end the app before it can take the notice away. */
private const val MOST = 30_000L

/** What the app tells of a missed call may follow 45 seconds after it began to ring. */
private const val WATCHED = 50_000L

/** What the service is to show. Only the main thread uses these two. */
private var awaited: Notification? = null
private var service: Service? = null

/** Rings without the service where Android refuses it. Never twice: within a second that would silence the notice. */
private fun Context.orAlone(notice: Notification, byService: () -> Unit) {
  try {
    byService()
  } catch (error: RuntimeException) {
    // Only an urgent push allows it in the background.
    Log.w("IncomingCall", "The call may ring for longer than somebody waits", error)
    awaited = null
    getSystemService(NotificationManager::class.java).notify(NOTICE, notice)
  }
}

/**
 * Android stops an app that does nothing it knows of after ten seconds: a call would ring on when a colleague has taken
 * it, and leave no notice when it was missed. Once the app has had a window, only a service that shows a notice counts:
 * the one that rings.
 */
class RingingService : HeadlessJsTaskService() {
  override fun getTaskConfig(intent: Intent?): HeadlessJsTaskConfig =
    HeadlessJsTaskConfig("timers", Arguments.createMap(), WATCHED, true)

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    super.onStartCommand(intent, flags, startId)
    service = this
    // None if the call has ended since.
    awaited?.let { orAlone(it) { startForeground(NOTICE, it) } }
    awaited = null
    return START_NOT_STICKY
  }

  override fun onDestroy() {
    service = null
    super.onDestroy()
  }
}

/** In place of the phone's call screen: a notice that rings like one. */
internal class IncomingCall(private val context: Context) {
  private val notices = context.getSystemService(NotificationManager::class.java)

  fun end() {
    UiThreadUtil.runOnUiThread {
      awaited = null
      service?.stopForeground(Service.STOP_FOREGROUND_REMOVE)
      notices.cancel(NOTICE)
    }
  }

  fun ring(title: String) {
    val notice = builder()
      .setSmallIcon(android.R.drawable.stat_sys_phone_call)
      .setContentTitle(title)
      .setCategory(Notification.CATEGORY_CALL)
      .setContentIntent(context.opensApp())
      .setAutoCancel(true)
      .build()
    // The tone is repeated.
    notice.flags = notice.flags or Notification.FLAG_INSISTENT
    UiThreadUtil.runOnUiThread {
      awaited = notice
      context.orAlone(notice) { context.startService(Intent(context, RingingService::class.java)) }
    }
  }

  private fun builder(): Notification.Builder {
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.O)
      return Notification.Builder(context)
        .setPriority(Notification.PRIORITY_HIGH)
        .setSound(tone(), AudioManager.STREAM_RING)
    val channel = NotificationChannel(CHANNEL, "Incoming calls", NotificationManager.IMPORTANCE_HIGH)
    val sound = AudioAttributes.Builder().setUsage(AudioAttributes.USAGE_NOTIFICATION_RINGTONE).build()
    channel.setSound(tone(), sound)
    channel.enableVibration(true)
    notices.createNotificationChannel(channel)
    return Notification.Builder(context, CHANNEL).setTimeoutAfter(MOST)
  }

  /** Tablets may have no ringtone. */
  private fun tone() =
    RingtoneManager.getDefaultUri(
      if (RingtoneManager.getActualDefaultRingtoneUri(context, RingtoneManager.TYPE_RINGTONE) != null)
        RingtoneManager.TYPE_RINGTONE
      else
        RingtoneManager.TYPE_NOTIFICATION
    )
}
