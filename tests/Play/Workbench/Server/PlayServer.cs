using System.Threading;
using Microsoft.Data.Sqlite;
using Tessaro.Engine;
using Tessaro.Services.PlayerID;
using Vantor.Server;

namespace Vantor.Play;

/// <summary>
/// The game's real server for one play, with the play's clock and seeded dice. It keeps its database in memory and
/// outlives restarts of the game. Its corrections and refusals fail the play, unless the play expects them.
/// </summary>
public sealed partial class PlayServer : IDisposable
{
    private readonly OnlineServices services;
    private readonly GameCalls calls;
    private readonly Func<DateTime> clock;
    private readonly ReplyCheck check;

    /// <summary>Plays that run side by side each keep a thread of the pool busy, and their servers need some too.</summary>
    static PlayServer() => ThreadPool.SetMinThreads(4 * Environment.ProcessorCount, Environment.ProcessorCount);

    /// <param name="playersFile">A database to start from; null for none.</param>
    /// <param name="content">The folder of the built content; null for the program's.</param>
    /// <param name="clock">The device's, which the play can set.</param>
    internal PlayServer(
        string? playersFile,
        string? content,
        bool allowsCheats,
        int seed,
        Func<DateTime> clock,
        Func<TimeSpan> steadyTime,
        Faults faults
    )
    {
        this.clock = clock;
        check = new ReplyCheck(faults);
        var settings = new ServerSettings { Debug = allowsCheats };
        if (content is not null)
            settings = settings with { Content = content };
        services = OnlineServices.Start(settings, clock, new Random(seed));
        Game.Features.Players.SteadyTime = steadyTime;
        calls = new GameCalls(Game, BackendSecrets.Read().DecipherAppSecret());
        if (playersFile is not null)
            CopyDatabase(playersFile, (memory, file) => file.BackupDatabase(memory));
    }

    public GameServer Game => services.Game;

    public string Address => services.Address;

    internal Database Database => services.Database;

    /// <summary>A client for a game without screens.</summary>
    internal BackendManager MakeClient() =>
        new BackendConfiguration().Connect(new EnvironmentConfiguration(Address, BackendSecrets.Read()));

    /// <summary>Reads or changes the server's record of the player on the current device.</summary>
    public void WithPlayer(Action<Vantor.Server.Player> use) => Game.WithPlayerOf(PlayerID.GetPlayerID(), use);

    /// <summary>From now on the server may correct the save keys that contain this text.</summary>
    public void ExpectCorrection(string key = "") => check.ExpectedCorrections.Add(key);

    /// <summary>From now on the server may refuse this call. Not needed for <see cref="Refuse"/>.</summary>
    public void ExpectRefusal(string call) => check.ExpectedRefusals.Add(call);

    public void Dispose() => services.DisposeAsync().AsTask().Wait();

    internal void WriteDatabase(string playersFile) => CopyDatabase(playersFile, (memory, file) => memory.BackupDatabase(file));

    /// <summary>Answers a call of the game without a network, as the server's route for it would.</summary>
    internal HttpReply Answer(string path, byte[] body)
    {
        var reply = calls.Answer(path, body, clock());
        check.Run(path, reply, Game.IsContentCall(path));
        return reply;
    }

    private void CopyDatabase(string playersFile, Action<SqliteConnection, SqliteConnection> copy)
    {
        using var file = SqliteCommands.Open(playersFile);
        Database.Read(memory =>
        {
            copy(memory, file);
            return true;
        });
    }
}
