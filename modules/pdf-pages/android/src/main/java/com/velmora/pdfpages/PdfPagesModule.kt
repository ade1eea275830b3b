package com.velmora.pdfpages

import android.graphics.Bitmap
import android.graphics.Color
import android.graphics.pdf.PdfRenderer
import android.os.ParcelFileDescriptor
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File
import kotlin.math.max
import kotlin.math.min

/** A page that is longer than this, in widths, would fill the phone's memory. */
private const val LONGEST = 4f

/** Android's web view shows no PDF, so the app shows its pages as pictures. */
class PdfPagesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PdfPages")

    AsyncFunction("countPages") { path: String -> open(path) { it.pageCount } }

    /** Draws one page into a picture file and tells its height for a width of 1. */
    AsyncFunction("drawPage") { path: String, index: Int, width: Int, picture: String ->
      open(path) { pdf ->
        pdf.openPage(index).use { page ->
          val scale = min(width.toFloat() / page.width, LONGEST * width / page.height)
          val bitmap = Bitmap.createBitmap(
            max(1, (page.width * scale).toInt()),
            max(1, (page.height * scale).toInt()),
            Bitmap.Config.ARGB_8888
          )
          bitmap.eraseColor(Color.WHITE)
          page.render(bitmap, null, null, PdfRenderer.Page.RENDER_MODE_FOR_DISPLAY)
          File(picture).outputStream().use { bitmap.compress(Bitmap.CompressFormat.JPEG, 90, it) }
          bitmap.recycle()
          page.height.toDouble() / page.width
        }
      }
    }
  }

  private fun <T> open(path: String, work: (PdfRenderer) -> T): T =
    ParcelFileDescriptor.open(File(path), ParcelFileDescriptor.MODE_READ_ONLY).use { file -> PdfRenderer(file).use(work) }
}
