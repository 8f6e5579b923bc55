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
    using var server = settings.Server.Length == 0 ? new OwnServer(folders.Persistent) : null;
    var address = server?.Address ?? settings.Server.TrimEnd('/') + "/";
    var backend = new BackendConfiguration().Connect(new EnvironmentConfiguration(address, BackendSecrets.Read()));
    GameSession? game = null;
    if (server is not null) Play();
    else DeliveredAssets.Fetch(stage, backend, Play);

    window.Run(stage);
    if (game is not null) Save(game);
    return 0;

    void Play() => game = FirstScreen.Open(stage, backend).Session;
}
catch (Exception exception)
{
    Log.Exception("The game had to end", exception);
    return 1;
}

// Like closing the window: everything is saved.
void Quit(PosixSignalContext signal)
{
    signal.Cancel = true;
    stage.Post(stage.Get<AppState>().Quit);
}

// The last moments are still on their way to the server when the window closes.
void Save(GameSession game)
{
    const double Patience = 3, Step = 0.01;
    for (var waited = 0.0; !game.IsSaved && waited < Patience; waited += Step)
    {
        System.Threading.Thread.Sleep(TimeSpan.FromSeconds(Step));
        stage.Step(Step, isShown: false);
    }
}
