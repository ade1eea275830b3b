package com.velmora.callwindow

import android.app.Notification
import android.app.NotificationChannel
import android.app.NotificationManager
import android.content.Context
import android.media.AudioAttributes
import android.media.AudioManager
import android.media.RingtoneManager
import android.os.Build

private const val CHANNEL = "incoming-call"
private const val NOTICE = 2

/** Longer than the app lets it ring. Android may end the app before it can take the notice away. */
private const val MOST = 30_000L

/** In place of the phone's call screen: a notice that rings like one. */
internal class IncomingCall(private val context: Context) {
  private val notices = context.getSystemService(NotificationManager::class.java)

  fun end() = notices.cancel(NOTICE)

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
    notices.notify(NOTICE, notice)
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
