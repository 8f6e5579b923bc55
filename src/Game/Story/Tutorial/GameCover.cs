using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Tells whether something lies over the game, so that a key must not reach what the player can't.</summary>
public static class GameCover
{
    private static int OwnLayer => LayerNames.Find(LayerNames.TutorialTop);

    /// <summary>The layer of whatever takes clicks in a corner of the window, where no tutorial leaves an opening.</summary>
    private static int? TopLayer => Stage.Current.Get<Input>().Hit(Vector2.One)?.Layer;

    /// <summary>An error, a wait for the server or one of the device's sheets lies above the game and its tutorial.</summary>
    public static bool IsGameCovered(this ScreenServices services) =>
        services.screenController.isShowingError || services.screenController.isCovered() || TopLayer > OwnLayer;

    /// <summary>The same, or the tutorial itself keeps clicks away.</summary>
    public static bool AreDialogsCovered(this ScreenServices services) => services.IsGameCovered() || TopLayer == OwnLayer;
}
