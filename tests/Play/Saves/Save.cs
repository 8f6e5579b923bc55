namespace Vantor.Play;

/// <summary>A state of the game that honest play has reached: the server's database, the device's files and the date.</summary>
public sealed class Save
{
    /// <summary>Each batch costs the server a replay, so fewer and longer ones make a recording faster.</summary>
    private const float SecondsBetweenBatches = 120;

    private readonly Lazy<Recording?> recording;

    /// <summary>Nobody has played yet.</summary>
    internal Save(string name)
    {
        Name = name;
        recording = new(value: null);
    }

    /// <summary>A game that an earlier version has left behind.</summary>
    internal Save(string name, Recording recording)
    {
        Name = name;
        this.recording = new(recording);
    }

    /// <param name="play">Leads from the earlier save to this one. It runs when a play first needs it and none is cached.</param>
    internal Save(string name, Func<Save> earlier, Action<LongGame> play)
    {
        Name = name;
        recording = new(() => SaveCache.FindOrRecord(name, into => Record(earlier(), play, into)));
    }

    public string Name { get; }

    /// <summary>Null for a new player.</summary>
    internal Recording? Recording => recording.Value;

    public override string ToString() => Name;

    private void Record(Save earlier, Action<LongGame> play, Recording into)
    {
        using var recorder = new Player($"Recording of the save {Name}");
        recorder.Run(player =>
        {
            using (var game = LongGame.Start(player, earlier))
            {
                TOSConsentHelper.ConsentToPolicyVersion(-1);
                game.Session.Services.actionManager.SetVerifyInterval(SecondsBetweenBatches);
                play(game);
                Saves.Finish(game);
                game.Close();
            }

            into.Time = player.NewStage().Clock.UtcNow; // the old stage writes its preferences when it ends
            Folders.Copy(player.DeviceFolder, into.DeviceFolder);
            player.Server.WriteDatabase(into.PlayersFile);
        });
    }
}
