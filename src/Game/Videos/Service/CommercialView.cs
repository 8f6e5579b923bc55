using System.Globalization;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Six seconds of advertising for a scheme. The last picture stays until the player closes it.</summary>
public sealed class CommercialView : Component
{
    private const float Length = 6;

    [Authored]
    private Label countdownLabel = null!;

    [Authored]
    private TzoButton closeButton = null!;

    /// <summary>Says at the end that the player can go.</summary>
    [Authored]
    private TzoButton overButton = null!;

    [Authored]
    private SoundClip soundtrack = null!;

    private float secondsShown;

    /// <summary>For the game's stage, since the commercial's own ends with it.</summary>
    [Authored]
    public SoundClip closeSound { get; private set; } = null!;

    /// <summary>Raised once.</summary>
    public event Action? onClose;

    public bool IsOver => secondsShown >= Length;

    /// <summary>The sound ends together with the commercial's own stage.</summary>
    public void PlaySoundtrack() => Stage.Get<SoundPlayer>().PlayOneShot(soundtrack);

    protected override void OnCreated()
    {
        closeButton.onClick += Close;
        overButton.onClick += Close;
    }

    protected override void OnUpdate()
    {
        secondsShown += Clock.Delta;
        countdownLabel.Text = IsOver ? "" : Math.Ceiling(Length - secondsShown).ToString(CultureInfo.InvariantCulture);
        overButton.Object.IsActiveSelf = IsOver;
        if (Stage.Get<Input>().WentDown(Key.Escape))
            Close();
    }

    private void Close()
    {
        onClose?.Invoke();
        onClose = null;
    }
}
