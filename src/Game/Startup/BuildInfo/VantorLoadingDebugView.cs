using Tessaro.Engine;

namespace Vantor;

/// <summary>For testers: lists player, server and versions above the title screen as the start learns them. A click closes it.</summary>
public sealed class VantorLoadingDebugView : Component, IPressHandler
{
    private readonly List<DebugViewOutputItem> outputItems = [];

    [Authored]
    private Label text = null!;

    public EnvironmentConfiguration? environmentConfiguration { get; set; }

    public DebugViewOutputItem outputUid { get; } = new("UID: ");

    public DebugViewOutputItem outputPlayerId { get; } = new("Device Id: ");

    public DebugViewOutputItem outputBackendUrl { get; } = new("Backend: ");

    public DebugViewOutputItem outputClientVersion { get; } = new("Client: ");

    public DebugViewOutputItem outputDataVersion { get; } = new("Data: ");

    public DebugViewOutputItem outputAssetBundleVersion { get; } = new("Assets: ");

    /// <summary>Shows the view, if the environment asks for it.</summary>
    public void Enable(string playerId, string appVersion)
    {
        if (environmentConfiguration is null)
            Log.Error("VantorLoadingDebugView : Enable : can't display debug view because _environmentConfiguration is NUll");
        if (environmentConfiguration is not { EnhancedDebugView: true })
            return;

        Object.IsActiveSelf = true;
        outputPlayerId.SetItem(playerId);
        outputClientVersion.SetItem(appVersion);
    }

    public void AddOutputItem(DebugViewOutputItem outputItem)
    {
        outputItems.Add(outputItem);
        outputItem.onItemLoaded += HandleOutputItemLoaded;
    }

    public void AddAllOutputItems()
    {
        DebugViewOutputItem[] all =
        [
            outputUid,
            outputPlayerId,
            outputBackendUrl,
            outputClientVersion,
            outputDataVersion,
            outputAssetBundleVersion,
        ];
        Array.ForEach(all, AddOutputItem);
    }

    public void HandleOutputItemLoaded(DebugViewOutputItem item) => UpdateText();

    public void UpdateText() =>
        text.Text = string.Concat(outputItems.Where(item => !string.IsNullOrEmpty(item.text)).Select(item => item.text + "\n"));

    public void Close() => Object.IsActiveSelf = false;

    public void OnPointerDown(PointerEvent pointer) => Close();

    protected override void OnCreated() => Close();
}

/// <summary>One line of the <see cref="VantorLoadingDebugView"/>.</summary>
public sealed class DebugViewOutputItem(string title)
{
    private string? content;

    public event Action<DebugViewOutputItem>? onItemLoaded;

    /// <summary>Null while there is neither title nor content.</summary>
    public string? text =>
        (string.IsNullOrEmpty(title), string.IsNullOrEmpty(content)) switch
        {
            (true, true) => null,
            (true, false) => content,
            (false, true) => $"{title} : Loading",
            (false, false) => $"{title} : {content}",
        };

    public void SetItem(string? content)
    {
        this.content = content;
        onItemLoaded?.Invoke(this);
    }
}
