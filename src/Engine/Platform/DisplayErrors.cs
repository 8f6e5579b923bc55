using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tessaro.Engine;

/// <summary>
/// On Linux, the library behind most windows ends the whole program when any request fails. That happens without a fault of
/// ours: the desktop may have removed a window's frame while the program still asks where it is.
/// </summary>
internal static unsafe class DisplayErrors
{
    /// <summary>To be called before a window opens.</summary>
    public static void Survive()
    {
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            SetErrorHandler(&OnError);
        }
        catch (TypeLoadException)
        {
            // A desktop without that library.
        }
    }

    [DllImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static extern nint SetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int OnError(nint display, nint error)
    {
        Log.Warning("The desktop has refused a request of the window. The game goes on.");
        return 0;
    }
}
