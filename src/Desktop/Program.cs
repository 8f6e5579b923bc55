using System.Runtime.InteropServices;
using Tessaro.Engine;
using Vantor;
using Vantor.Desktop;

if (args is ["--help"])
{
    Console.WriteLine(Settings.Help);
    return 0;
}

Settings settings;
try
{
    settings = Settings.Read(Path.Combine(Settings.PlayerFolder, "settings.json"), args);
}
catch (FormatException mistake)
{
    Console.Error.WriteLine(mistake.Message);
    return 2;
}

using var stage = new Stage();
var folders = new DataFolders(settings.Data);
stage.Set(folders);
using var log = new LogFile(Path.Combine(folders.Persistent, "log.txt"));
try
{
    using var window = new Window("Alley") { Icon = File.ReadAllBytes(Path.Combine(folders.Package, "icon.png")) };
    stage.Set<Device>(new DesktopDevice());
    if (settings.Sound) stage.Get<SoundPlayer>().Output = SoundDevice.Open();

    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
    using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);

    new SceneObject("input").Add<NormalizedDragThreshold>();
    using var game = new OnlineGame(stage, settings.Server, client => FirstScreen.Open(stage, client).Session);
    game.Start();
    window.Run(stage);
    return 0;

    // Like closing the window: everything is saved.
    void Quit(PosixSignalContext signal)
    {
        signal.Cancel = true;
        window.Close();
    }
}
catch (Exception exception)
{
    Log.Exception("The game had to end", exception);
    return 1;
}
