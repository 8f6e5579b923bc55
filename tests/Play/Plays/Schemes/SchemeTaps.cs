using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Clicks on buttons that may first have to be scrolled into sight.</summary>
public static class SchemeTaps
{
    public static void TapOn(this Player player, IBusiness scheme, string button) =>
        player.ScrollAndTap(player.Services.screenController.GetScheme(scheme.businessData.id).Object.ButtonNamed(button));

    public static void RestOn(this Player player, IBusiness scheme, string button) =>
        player.RestOver(
            player.ScrollTo(player.Services.screenController.GetScheme(scheme.businessData.id).Object.ButtonNamed(button))
        );

    public static SceneObject ButtonNamed(this SceneObject parent, string name) =>
        parent.GetBelow<TzoButton>(includeInactive: true).First(button => button.Object.Name == name).Object;

    public static void ScrollAndTap(this Player player, SceneObject target) => player.TapCalmly(player.ScrollTo(target));

    private static SceneObject ScrollTo(this Player player, SceneObject target)
    {
        var screen = player.Stage.Get<Screen>();
        var middle = screen.Size * new Vector2(0.5f, 0.45f);
        float Distance() => screen.Camera.ToScreen(target.Transform.WorldBounds.Centre).Y - middle.Y;
        var isInList = target.GetAbove<CustomScroller>() is not null; // otherwise it stands beside the game
        for (var turns = 0; isInList && turns < 30 && Math.Abs(Distance()) > screen.Size.Y * 0.3f; turns++)
        {
            player.Stage.Get<Input>().Wheel(middle, new Vector2(0, Math.Sign(Distance()) * 2));
            player.Wait(0.2f);
        }

        return target;
    }
}
