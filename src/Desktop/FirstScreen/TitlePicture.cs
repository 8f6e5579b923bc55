using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Desktop;

/// <summary>What the player looks at while the game gets ready, and again when it has to start anew.</summary>
public sealed class TitlePicture : Component
{
    private SceneObject pictures = null!;
    private Func<bool> isCovered = null!;

    /// <param name="isCovered">whether the game hides it, so that it needn't be drawn</param>
    public static void Show(Stage stage, Func<bool> isCovered)
    {
        // Its own library: what the game shows later shall not come from the small bundle for the start.
        var file = Path.Combine(stage.Get<DataFolders>().Package, "content", "AssetBundles", "Android", "Local", "startup");
        var bundle = new AssetLibrary().Open(file);

        var title = new SceneObject("title", stage.Get<Screen>().Canvas).Add<TitlePicture>();
        title.isCovered = isCovered;
        title.pictures = Add(bundle, "title", title.Object);
        Add(bundle, "logo", title.pictures).Transform.Offset = new Vector2(0, 290);
    }

    protected override void OnUpdate() => pictures.IsActiveSelf = !isCovered();

    private static SceneObject Add(AssetBundle bundle, string name, SceneObject parent)
    {
        var sprite = new SceneObject(name, parent).Add<Sprite>();
        sprite.Picture = bundle.Load<Picture>($"Assets/AssetBundles/_Startup/{name}.png");
        sprite.SetNativeSize();
        return sprite.Object;
    }
}
