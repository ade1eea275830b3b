package com.velmora.downloads

import android.content.ContentValues
import android.content.Context
import android.os.Build
import android.os.Environment
import android.provider.MediaStore
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File
import java.io.IOException

/** The phone's own downloads folder, which the file library can't write to. */
class DownloadsModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("Downloads")

    AsyncFunction("add") { path: String, name: String ->
      val source = File(path)
      val target = File(Environment.getExternalStoragePublicDirectory(Environment.DIRECTORY_DOWNLOADS), name)
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.Q) insert(source, name) else source.copyTo(target)
      target.path
    }
  }

  private fun insert(source: File, name: String) {
    val resolver = context.contentResolver
    val entry = ContentValues().apply { put(MediaStore.Downloads.DISPLAY_NAME, name) }
    val address = resolver.insert(MediaStore.Downloads.EXTERNAL_CONTENT_URI, entry)
      ?: throw IOException("There is no room for $name")
    val output = resolver.openOutputStream(address) ?: throw IOException("$name can't be written")
    output.use { source.inputStream().use { input -> input.copyTo(it) } }
  }
}
