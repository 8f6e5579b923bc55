using System.Numerics;
using SkiaSharp;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>
/// Cards in a pile, a light that is dragged over the dark, a picture in the shape of a moon, and a round button on
/// a square one.
/// </summary>
internal sealed class LayersScene
{
    public static readonly Colour Red = Colour.Parse("#E5533D");
    public static readonly Colour Green = Colour.Parse("#6CC84A");
    public static readonly Colour Yellow = Colour.Parse("#FFC531");
    public static readonly Colour Night = Colour.Parse("#3A3478");
    public static readonly Colour Dark = Colour.Parse("#2B1A3F");

    private readonly SceneObject canvas;
    private readonly Picture disc = Shape("disc", (canvas, paint) => canvas.DrawCircle(100, 100, 100, paint));
    private readonly Picture moon = Shape("moon", (canvas, paint) =>
    {
        canvas.DrawCircle(100, 100, 100, paint);
        paint.BlendMode = SKBlendMode.Clear;
        canvas.DrawCircle(150, 70, 80, paint);
    });

    public LayersScene(Stage stage)
    {
        stage.Get<SortingLayers>().Set(["Back", "Front"]);
        canvas = stage.Get<Screen>().Canvas;
        AddCards();
        AddLight();
        AddMoon();
        AddButtons();
    }

    private void AddCards()
    {
        Write("The pile", 0, 590);
        var red = Add<Sprite>("red card", -60, 460, 200, 160);
        red.Colour = Red;
        red.Layer = 1; // above the green one, though it comes earlier

        var green = Add<Sprite>("green card", 0, 420, 200, 160);
        green.Colour = Green;

        var yellow = Add<Sprite>("yellow card", 60, 380, 200, 160);
        yellow.Colour = Yellow;
        yellow.Order = -1;

        AddButton("lift yellow", 262, 420, 180, 70, () => yellow.Layer = 1);
        AddButton("lift green", -262, 420, 180, 70, () => (green.Layer, green.Order) = (1, 1));
    }

    private void AddLight()
    {
        Write("The light", 0, 260);
        Add<Sprite>("wall", 0, 130, 640, 200).Colour = Yellow;
        var night = Add<Sprite>("night", 0, 130, 640, 200);
        night.Colour = Night;
        night.MaskUse = MaskUse.Outside;
        var light = Add<Lamp>("light", -200, 130, 160, 160);
        light.Object.Add(new Mask { Picture = disc, CutsHoles = true });
    }

    private void AddMoon()
    {
        Write("The moon", 0, -10);
        var mask = Add<Mask>("moon", 0, -150, 220, 220);
        mask.Picture = moon;
        for (var i = 0; i < 11; i++)
        {
            var stripe = new SceneObject($"stripe {i}", mask.Object).Add<Sprite>();
            stripe.Transform.Size = new Vector2(220, 20);
            stripe.Transform.Offset = new Vector2(0, -100 + i * 20);
            stripe.Colour = i % 2 == 0 ? Yellow : Red;
            stripe.MaskUse = MaskUse.Inside;
        }
    }

    private void AddButtons()
    {
        var said = Write("Round on square", 0, -300);
        AddButton("square", 0, -450, 220, 220, () => said.Text = "The square one");
        var round = Add<RoundButton>("round", 0, -450, 220, 220);
        round.Clicked += () => said.Text = "The round one";
        var face = new SceneObject("face", round.Object).Add<Sprite>();
        face.Transform.Size = new Vector2(220);
        face.Picture = disc;
        face.Colour = Green;
    }

    private void AddButton(string name, float x, float y, float width, float height, Action act)
    {
        var button = Add<Button>(name, x, y, width, height);
        button.Clicked += act;
        var face = new SceneObject("face", button.Object).Add<Sprite>();
        face.Transform.Size = new Vector2(width, height);
        face.Colour = Night;
        var label = new SceneObject("label", button.Object).Add<Label>();
        label.Text = name;
    }

    private Label Write(string text, float x, float y)
    {
        var label = Add<Label>(text, x, y, 500, 50);
        label.Text = text;
        label.FontSize = 30;
        return label;
    }

    private T Add<T>(string name, float x, float y, float width, float height)
        where T : Component, new()
    {
        var made = new SceneObject(name, canvas);
        made.Transform.Offset = new Vector2(x, y);
        made.Transform.Size = new Vector2(width, height);
        return made.Add<T>();
    }

    private static Picture Shape(string name, Action<SKCanvas, SKPaint> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(200, 200));
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        draw(surface.Canvas, paint);
        using var image = surface.Snapshot();
        return new Picture(Texture.Decode(image.Encode().ToArray(), name));
    }

    private sealed class Lamp : TapArea, IDragHandler
    {
        public void OnDrag(PointerEvent pointer) => Transform.Position = new Vector3(pointer.WorldPosition, 0);
    }

    /// <summary>A round button: clicks on its corners go to what is beneath.</summary>
    private sealed class RoundButton : Button
    {
        public override bool IsHit(Vector2 point) => Vector2.Distance(point, Bounds.Centre) < Bounds.Width / 2;
    }
}
