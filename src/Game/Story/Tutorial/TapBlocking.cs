using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

public static class TapBlocking
{
    /// <summary>Above the game and its dialogs, but below errors, which must always be answerable.</summary>
    public const string Layer = "TutorialTop";

    private static int OwnLayer => LayerNames.Find(Layer);

    /// <summary>The layer of whatever takes taps in a corner of the window, where no tutorial leaves an opening.</summary>
    private static int? TopLayer => Stage.Current.Get<Input>().Hit(Vector2.One)?.Layer;

    /// <summary>An error, a wait for the server or one of the device's sheets lies above the game and its tutorial.</summary>
    public static bool IsGameCovered(this ScreenServices services) =>
        services.screenController.isShowingError || services.screenController.isCovered() || TopLayer > OwnLayer;

    /// <summary>The same, or the tutorial itself keeps taps away.</summary>
    public static bool AreDialogsCovered(this ScreenServices services) => services.IsGameCovered() || TopLayer == OwnLayer;
}
