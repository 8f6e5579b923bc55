using System.Collections;
using Tessaro.Engine;

namespace Vantor;

public sealed class SaveSnapshotCheatController : CheatController
{
    public const string SAVE_SNAPSHOT_SERVICE_PATH = "service/saveSnapshot";

    [Authored]
    private InputField snapshotNameField = null!;

    public event Action? onSnapshotSaved;

    public static bool IsAllowedInName(char letter) => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-' or ' ';

    public override void Initialize(CheatScreen cheatScreen, ScreenServices services)
    {
        base.Initialize(cheatScreen, services);
        snapshotNameField.Filter = IsAllowedInName;
    }

    public override void DoCheat()
    {
        lifetime.Run(Save(snapshotNameField.Text));
        snapshotNameField.Text = "";
    }

    /// <summary>The server can only keep what it has been sent.</summary>
    private IEnumerator Save(string name)
    {
        cheatScreen.loader.Save();
        yield return new Until(() => cheatScreen.loader.IsSaved);
        services.backendManager.MakeServiceCallAsync(
            SAVE_SNAPSHOT_SERVICE_PATH,
            new() { ["name"] = name },
            _ => onSnapshotSaved?.Invoke(),
            (_, _) => { }
        );
    }
}
