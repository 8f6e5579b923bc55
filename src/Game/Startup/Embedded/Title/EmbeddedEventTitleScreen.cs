using Tessaro.Engine;

namespace Vantor;

/// <summary>The title screen of an event. No content is loaded yet, so name, tip and colours are those saved on entering.</summary>
public sealed class EmbeddedEventTitleScreen : EmbeddedTitleScreen
{
    [Authored]
    private Label eventNameText = null!;

    [Authored]
    private List<Sprite> eventTintedSprites = [];

    [Authored]
    private List<Label> eventTintedTexts = [];

    public override void Init()
    {
        base.Init();
        var look = VantorLoadUtility.LoadEventCache();
        eventNameText.Text = look.displayName;
        tipText.Text = look.tip;
        eventTintedSprites.ForEach(sprite => sprite.Colour = look.spriteTint);
        eventTintedTexts.ForEach(label => label.Colour = look.textTint);
    }

    /// <summary>The event's one tip stays.</summary>
    public override void UpdateTip() { }
}
