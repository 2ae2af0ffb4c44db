using System.Runtime.InteropServices;

namespace Blueline.Desktop;

/// <summary>For how many of the screen's refreshes a picture stays. The window library knows only 0 and 1.</summary>
static unsafe class SwapInterval
{
    const int CglSwapInterval = 222;

    /// <summary>It does nothing where the driver has no such setting.</summary>
    public static void Set(int refreshes)
    {
        if (OperatingSystem.IsWindows())
        {
            var set = (delegate* unmanaged<int, int>)Gl.Find("wglSwapIntervalEXT");
            if (set is not null) set(refreshes);
        }
        else if (OperatingSystem.IsMacOS())
        {
            var set = (delegate* unmanaged<nint, int, int*, int>)Gl.Find("CGLSetParameter");
            set(((delegate* unmanaged<nint>)Gl.Find("CGLGetCurrentContext"))(), CglSwapInterval, &refreshes);
        }
        else
        {
            nint display = ((delegate* unmanaged<nint>)Gl.Find("glXGetCurrentDisplay"))();
            nint window = ((delegate* unmanaged<nint>)Gl.Find("glXGetCurrentDrawable"))();
            nint known = ((delegate* unmanaged<nint, int, nint>)Gl.Find("glXQueryExtensionsString"))(display, 0);
            if (Marshal.PtrToStringUTF8(known)?.Contains("GLX_EXT_swap_control") != true) return;
            ((delegate* unmanaged<nint, nint, int, void>)Gl.Find("glXSwapIntervalEXT"))(display, window, refreshes);
        }
    }
}
