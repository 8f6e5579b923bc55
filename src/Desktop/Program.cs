using System.Runtime;
using System.Threading.Tasks;
using Tessaro.Engine;
using Vantor.Desktop;
using Vantor.Server;

const string Title = "Alley";
const string PlaceKey = "WindowPlace";

if (args is ["--help"])
{
    Console.WriteLine(Settings.Help);
    if (Console.OpenStandardOutput() == Stream.Null) // on Windows, a program with a window has no console to write to
        MessageBox.ShowNotice(Title, Settings.Help);
    return 0;
}

Settings settings;
try
{
    settings = Settings.Read(Settings.Files, args);
}
catch (FormatException mistake)
{
    Console.Error.WriteLine(mistake.Message);
    if (!HasConsole())
        MessageBox.ShowError(Title, mistake.Message);
    return 2;
}

var stage = new Stage();
PlayerFolder? folder = null;
LogFile? log = null;
try
{
    folder = SecondStart.OpenFolder(settings.Data);
    if (folder is null)
        return 0;

    stage.Set(folder.Folders);
    log = new LogFile(Path.Combine(folder.Folders.Persistent, "log.txt"));
    Play(folder.Folders);
    return 0;
}
catch (Exception exception)
{
    Log.Exception("The game had to end", exception);
    MessageBox.ShowError(Title, folder?.Explain(exception) ?? exception.Message);
    return 1;
}
finally
{
    stage.Dispose(); // saves the preferences
    log?.Dispose();
    folder?.Dispose();
}

// A game that was started by its icon has none. On Windows, no published game has one.
static bool HasConsole() => !(Console.IsInputRedirected && Console.IsOutputRedirected && Console.IsErrorRedirected);

void Play(DataFolders folders)
{
    // A window that is still to come needn't be called: it will be in front.
    Window? shown = null;
    using var second = new SecondStart(settings.Data, () => shown?.BringToFront() ?? Task.CompletedTask);

    // The runtime notes which code a start needs, and compiles it on another core the next time.
    ProfileOptimization.SetProfileRoot(folders.Persistent);
    ProfileOptimization.StartProfile("start.profile");

    using var window = new Window(Title)
    {
        Icon = File.ReadAllBytes(Path.Combine(folders.Package, "icon.png")),
        UsesOpenGl = settings.OpenGl,
        Place = WindowPlace.Parse(stage.Get<Preferences>().GetString(PlaceKey)),
    };
    stage.Set<Device>(new DesktopDevice());
    if (settings.Sound)
        stage.Get<SoundPlayer>().Output = SoundDevice.Open();

    using var end = new EndOfSession(window.Close);
    using var game = new DesktopGame(stage, settings.Server) { AllowsCheats = settings.Debug };
    game.Start();
    shown = window;
    window.Run(stage);
    stage.Get<Preferences>().SetString(PlaceKey, window.Place?.ToString());
    if (game.Failure is not null)
        throw game.Failure;
}
