/*
 * Compares making a dialog from an XML template with making it by direct calls. The constructor
 * adds the XML to the stage's library and fetches the template once; each run then makes twenty
 * dialogs under the stage's root and calls Destroy on each before it makes the next. The places
 * and sizes in the XML are repeated in MakeByCode, so a change to one needs the same change in the
 * other.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Bench;

public sealed class DialogMaking : IComparison, IDisposable
{
    private const int Rows = 20;
    private const int Dialogs = 20;

    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly ObjectTemplate template;

    public DialogMaking()
    {
        var library = stage.Get<AssetLibrary>();
        // Rows are 20 units apart and 18 high: row 19 starts at 380 and ends at 398, inside the
        // dialog's height of 500.
        var rows = Enumerable
            .Range(0, Rows)
            .Select(i =>
                $"<Sprite at='0 {i * 20}' size='200 18' colour='#FFF0D2'/><Label at='4 {i * 20}' size='180 18' plain='Row'/>"
            );
        library.Add("Dialog.xml", $"<Object size='300 500'>{string.Concat(rows)}</Object>");
        template = library.Find<ObjectTemplate>("Dialog")!;
    }

    /// <summary>
    /// Each row is a sprite and a label, and the dialog itself is one more: 2 * 20 + 1 = 41.
    /// </summary>
    public string What =>
        $"an authored dialog of {2 * Rows + 1} objects, made and removed, against the same objects made by code";

    public void Ours()
    {
        for (var i = 0; i < Dialogs; i++)
            template.Make(stage.Root).Destroy();
    }

    public void Plain()
    {
        for (var i = 0; i < Dialogs; i++)
            MakeByCode().Destroy();
    }

    public void Dispose() => stage.Dispose();

    private SceneObject MakeByCode()
    {
        var dialog = new SceneObject("Dialog", stage.Root);
        dialog.Transform.Size = new Vector2(300, 500);
        for (var i = 0; i < Rows; i++)
        {
            var sprite = new SceneObject("Sprite", dialog).Add(new Sprite { Colour = Colour.White });
            sprite.Transform.Offset = new Vector2(0, i * 20);
            sprite.Transform.Size = new Vector2(200, 18);
            var label = new SceneObject("Label", dialog).Add(new Label { Text = "Row" });
            label.Transform.Offset = new Vector2(4, i * 20);
            label.Transform.Size = new Vector2(180, 18);
        }

        return dialog;
    }
}
