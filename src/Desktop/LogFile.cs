using System.Globalization;
using System.Text.RegularExpressions;
using Tessaro.Engine;

namespace Vantor.Desktop;

/// <summary>
/// Writes the log to a file as well as to the console. The log of the run before is kept, too. Where it can't be written, because
/// another program holds it for instance, the game goes on without it.
/// </summary>
internal sealed partial class LogFile : IDisposable
{
    private readonly Action<LogEntry> console = Log.Sink;
    private readonly StreamWriter? file;
    private string last = "";

    public LogFile(string path)
    {
        try
        {
            if (File.Exists(path))
                File.Move(path, Path.ChangeExtension(path, ".before.txt"), overwrite: true);
            file = new StreamWriter(path) { AutoFlush = true };
            Log.Sink = Write;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"This run has no log in {path}: {problem.Message}");
        }
    }

    public void Dispose()
    {
        Log.Sink = console;
        try
        {
            file?.Dispose();
        }
        catch (IOException)
        {
            // The disk is full. The console still shows everything.
        }
    }

    /// <summary>Some entries are written for a console that shows colours.</summary>
    [GeneratedRegex("</?(b|color)(=[^>]*)?>")]
    private static partial Regex Markup();

    private void Write(LogEntry entry)
    {
        console(entry);
        if (entry.Text == last)
            return; // an error in every frame would fill the disk

        last = entry.Text;
        try
        {
            var text = Markup().Replace(entry.Text, "");
            file!.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{DateTime.UtcNow:u} {entry.Level}: {text}"));
            if (entry.Level is LogLevel.Exception or LogLevel.Error)
                file.WriteLine(entry.StackTrace);
        }
        catch (IOException exception)
        {
            Log.Sink = console;
            Log.Warning($"Nothing more can be written to the log: {exception.Message}");
        }
    }
}
