using Tessaro.Engine;

namespace Vantor.Play;

public static class ViewsPlay
{
    [Play("Every authored view can be made and shown for a second, and its texts fit")]
    public static void AllViews(Player player) =>
        new ViewCommand(player, shots: null).ShowAll(Path.Combine(player.Stage.Get<DataFolders>().Package, "content"));
}
