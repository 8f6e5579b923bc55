using System.Diagnostics;

namespace Vantor.Bench;

/// <summary>A display that only one measurement sees. It needs Linux with Xvfb, and xdotool for the mouse.</summary>
internal static class VirtualScreen
{
    /// <summary>Runs this program again, with a display of its own.</summary>
    public static int Run(string arguments)
    {
        using var screen = Start("Xvfb", "-displayfd 1 -screen 0 3840x2160x24 -nolisten tcp", redirected: true);
        try
        {
            var display = $":{screen.StandardOutput.ReadLine()}"; // written once it can be used
            using var measurement = Start(Environment.ProcessPath!, arguments, display);
            measurement.WaitForExit();
            return measurement.ExitCode;
        }
        finally
        {
            screen.Kill();
        }
    }

    /// <summary>Does something to the game's window, in the words of xdotool.</summary>
    public static void Do(string action)
    {
        using var tool = Begin(action);
        tool.WaitForExit();
        if (tool.ExitCode != 0)
            throw new InvalidOperationException($"The window didn't follow \"{action}\".");
    }

    /// <summary>The same while the game goes on.</summary>
    public static Process Begin(string action) => Start("xdotool", $"search --name ^Alley$ {action}");

    private static Process Start(string program, string arguments, string? display = null, bool redirected = false)
    {
        var start = new ProcessStartInfo(program, arguments)
        {
            RedirectStandardOutput = redirected,
            RedirectStandardError = redirected,
        };
        if (display is not null)
            start.Environment["DISPLAY"] = display;
        return Process.Start(start)!;
    }
}
