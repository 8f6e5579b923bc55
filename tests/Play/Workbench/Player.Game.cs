using Tessaro.Engine;
using Vantor.Desktop;

namespace Vantor.Play;

// Starting and ending the real game. The server and the device's files outlive each start.
public sealed partial class Player
{
    private const float LongestStart = 60;
    private const int MostFramesToSave = 10;
    private const string AcceptTermsButton = "agreeButton";
    private const string FirstDevice = "first";

    private DirectoryInfo? devices;
    private string device = FirstDevice;
    private PlayServer? server;
    private PlayTransport? transport;
    private DesktopGame? program;
    private bool allowsCheats;

    /// <summary>Raised before each start of the game, with its new stage: the place to set up stand-ins and settings.</summary>
    public event Action<Stage>? Launching;

    public PlayServer Server => server ?? throw new InvalidOperationException("There is no server before Start or Load.");

    /// <summary>The running game. Each launch has a new one, with new services.</summary>
    public Loader Game => program?.Loader ?? throw new InvalidOperationException("The game isn't running yet, or any more.");

    /// <summary>Whether the title is shown, and the game loads behind it.</summary>
    public bool IsLoading => program?.Loader is not null && !IsInGame;

    /// <summary>Whether the title is gone and the game can be played.</summary>
    public bool IsInGame => program?.Loader is { IsInGame: true, IsHardResetting: false };

    public ScreenServices Services => Game.Screens;

    public Episode Season => Game.Episode ?? throw new InvalidOperationException("No season is being played.");

    /// <summary>The data folder of the current device.</summary>
    internal string DeviceFolder => Path.Combine(devices!.FullName, device);

    /// <summary>Starts the game at a save, and waits until the title is gone.</summary>
    /// <param name="allowsCheats">Whether game and server have their debug setting on.</param>
    public void Start(Save save, bool allowsCheats = false)
    {
        Load(save, allowsCheats);
        Reopen();
    }

    /// <summary>Puts the save's files, server and date in place without starting the game. It replaces an earlier save.</summary>
    public void Load(Save save, bool allowsCheats = false)
    {
        var recording = save.Recording;
        EndProgram();
        server?.CheckCallNames();
        RemoveServerAndDevices();
        NewStage(recording?.Time ?? StartTime);
        devices = Directory.CreateTempSubdirectory("play-");
        this.allowsCheats = allowsCheats;
        StartServer(recording?.PlayersFile);
        if (recording is not null)
            Folders.Copy(recording.DeviceFolder, DeviceFolder);
    }

    /// <summary>While the game is closed, the server gets new content and keeps its players.</summary>
    public void Update(string content)
    {
        Content = content;
        var players = Path.Combine(devices!.FullName, "players.db");
        Server.CheckCallNames();
        Server.WriteDatabase(players);
        Server.Dispose();
        StartServer(players);
    }

    /// <summary>Starts the game and returns before its first frame, for plays about the start itself.</summary>
    /// <param name="downloadsAssets">Whether the game fetches its bundles, as it does from a separate server.</param>
    public void Launch(bool downloadsAssets = false)
    {
        Connect();
        Launching?.Invoke(Stage);
        program = new DesktopGame(Stage, Server.Address) { DownloadsAssets = downloadsAssets, AllowsCheats = allowsCheats };
        program.Start();
    }

    /// <summary>Waits until the title is gone, after a launch or a hard reset. Agrees to the terms if they are shown.</summary>
    public void WaitForGame()
    {
        for (var end = secondsShown + LongestStart; !IsInGame; Frame())
        {
            if (program?.Failure is { } failure)
                throw new InvalidOperationException("The program gave up.", failure);
            if (secondsShown > end)
                throw new PlayFailedException($"The game doesn't start. The screen says: {Quote(Texts())}.");
            if (CanTap(AcceptTermsButton))
                Tap(AcceptTermsButton);
        }
    }

    /// <summary>Closes the window as a person does: the game saves first.</summary>
    public void Close()
    {
        CheckLeftovers();
        Stage.Get<AppState>().Quit();
        program?.Dispose();
        EndProgram();
    }

    /// <summary>Ends the game between two frames: whatever it hasn't sent or written to a file is lost.</summary>
    public void Kill()
    {
        CheckLeftovers();

        // A stage writes its preferences when it is disposed, which a killed program doesn't get to do.
        var preferences = Path.Combine(DeviceFolder, "preferences.json");
        var onDisk = File.Exists(preferences) ? File.ReadAllBytes(preferences) : null;
        EndProgram();
        File.Delete(preferences);
        if (onDisk is not null)
            File.WriteAllBytes(preferences, onDisk);
    }

    /// <summary>Starts the game after <see cref="Close"/>, <see cref="Kill"/> or <see cref="Load"/>, and waits for it.</summary>
    /// <param name="after">How long the game stays closed.</param>
    public void Reopen(TimeSpan after = default)
    {
        Stage.Clock.Skip(after);
        Launch();
        WaitForGame();
    }

    /// <inheritdoc cref="Reopen" path="/param"/>
    public void CloseAndRestart(TimeSpan after = default)
    {
        Close();
        Reopen(after);
    }

    /// <inheritdoc cref="Reopen" path="/param"/>
    public void KillAndRestart(TimeSpan after = default)
    {
        Kill();
        Reopen(after);
    }

    /// <summary>
    /// While the game is closed, moves to another installation on the same server. A save is on the device "first"; any
    /// other name starts empty.
    /// </summary>
    public void UseDevice(string name) =>
        device = program is null ? name : throw new InvalidOperationException("Close or kill the game first.");

    /// <summary>Sends the queued actions now, and waits until the server has answered or the game has given up.</summary>
    public void SaveNow()
    {
        var (actions, isSent) = (Game.Services.actionManager, false);
        actions.ForceProcessQueue(_ => isSent = true);
        WaitUntil(() => Game.IsSaved || (isSent && !actions.IsProcessingRequest), "answer to the batch");
    }

    public double AmountOf(string currencyId) => Game.Services.currencyManager.GetCurrencyAmount(currencyId);

    public VantorCurrency Card(string id) => Game.Services.currencyManager.GetVantorCurrency(id);

    /// <summary>
    /// Sets a balance, or the count of a card that the player has, on the server and in the game alike. No goal counts it.
    /// </summary>
    public void SetAmount(string currencyId, double amount)
    {
        // No time may pass, or a scheme's payout would be on one side only.
        for (var frame = 0; !Game.IsSaved; frame++)
        {
            if (frame == MostFramesToSave)
                throw new PlayFailedException("An amount can't be set while the server doesn't answer.");

            Game.Save();
            Stage.Step(0);
        }

        var (currencies, records) = (Game.Services.currencyManager, Game.Services.dataManager);
        var currency = currencies.GetCurrency(currencyId);
        var owner = Game.Services.userData.GetSavedDataKey<ICurrencyData>(currencyId, records);
        var key = SavedDataUtilities.GetKey(owner, CurrencySavedData.AMOUNT);
        if (currency is VantorCurrency) // a card counts from its first copy on
            Server.WithPlayer(player =>
                player.State[SavedDataUtilities.GetKey(owner, UpgradeableCurrencySavedData.IS_UNLOCKED)] = "true"
            );
        Server.WithPlayer(player => player.State[key] = VantorGameSave.FormatVantorDoubleSave(amount));
        currency.currencySavedData.SetAmount(amount);
        currencies.CurrencyProvider.ForceCurrenciesUpdate();
        Frame();
    }

    /// <summary>For a play with a server of its own: corrections and refusals on the stage's transport fail it too.</summary>
    internal void CheckReplies() =>
        Stage.Set<HttpTransport>(new CheckedTransport(Stage.Get<HttpTransport>(), new ReplyCheck(faults)));

    /// <summary>Makes a new stage that has the device's files and reaches the server.</summary>
    internal void Connect()
    {
        if (program is not null)
            throw new InvalidOperationException("The game is running already.");

        NewStage();
        Stage.Set(new DataFolders(DeviceFolder));
        Stage.Set<HttpTransport>(transport = new PlayTransport(Server));
    }

    /// <summary>Lets the server check the last actions too, and the game clean up everything that it has made.</summary>
    private void FinishGame()
    {
        server?.CheckCallNames();
        server?.Recover();
        if (program is not null)
            Close();
    }

    private void CheckLeftovers()
    {
        if (program?.Loader is { } game)
            LeftoverCheck.Run(game);
    }

    private void EndProgram()
    {
        faults.ThrowIfAny();
        transport?.IsConnected = false;
        Stage.Logged -= faults.AddIfError;
        program = null;
        NewStage();
    }

    private void StartServer(string? playersFile) =>
        server = new PlayServer(
            playersFile,
            Content,
            allowsCheats,
            ServerSeed,
            () => Stage.Clock.UtcNow,
            () => TimePassed,
            faults
        );

    private void RemoveServerAndDevices()
    {
        server?.Dispose();
        devices?.Delete(recursive: true);
        (server, devices, device) = (null, null, FirstDevice);
    }
}
