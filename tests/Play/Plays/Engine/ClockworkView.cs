using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor.Play;

/// <summary>What the player sees of <see cref="ClockworkScene"/>.</summary>
internal sealed class ClockworkView : Component
{
    [Authored]
    private Label title = null!;

    [Authored]
    private Label crateName = null!;

    [Authored]
    private Label crateTime = null!;

    [Authored]
    private Label fairTime = null!;

    [Authored]
    private Label shiftName = null!;

    [Authored]
    private ProgressBar shift = null!;

    [Authored]
    private Label cash = null!;

    [Authored]
    private Label earnLabel = null!;

    [Authored]
    private ProgressBar musicVolume = null!;

    [Authored]
    private Label fanfareLabel = null!;

    [Authored]
    private Label musicLabel = null!;

    [Authored]
    private Label sfxLabel = null!;

    [Authored]
    private Label languageLabel = null!;

    public void Show(CountdownTimer crate, CountdownTimer fair)
    {
        crateTime.Text = crate.ReadableTimeLeft;
        fairTime.Text = new LocalizableString("Clockwork.fair").FormatLocalized(fair.ReadableTimeLeft);
    }

    public void ShowShift(int number, float share)
    {
        shiftName.Text = new LocalizableString("Clockwork.shift").FormatLocalized(number);
        shift.SetProgress(share);
    }

    public void ShowCash(double amount) => cash.Text = NumberFormatter.FormatDouble(amount);

    public void ShowMusic(float volume) => musicVolume.SetProgress(volume);

    public void ShowSwitches()
    {
        musicLabel.Text = Switch("Clockwork.music", VantorPlayerPrefs.GetMusicState());
        sfxLabel.Text = Switch("Clockwork.sounds", VantorPlayerPrefs.GetSFXState());
    }

    /// <param name="otherLanguage">The language that the button switches to.</param>
    public void ShowTexts(string? otherLanguage)
    {
        title.Text = new LocalizableString("Clockwork.title");
        crateName.Text = new LocalizableString("Clockwork.crate");
        earnLabel.Text = new LocalizableString("Clockwork.earn");
        fanfareLabel.Text = new LocalizableString("Clockwork.fanfare");
        languageLabel.Text = otherLanguage ?? "";
        ShowSwitches();
    }

    private static string Switch(string text, AudioState state) =>
        new LocalizableString(text).FormatLocalized(
            new LocalizableString(state is AudioState.On ? "Clockwork.on" : "Clockwork.off")
        );
}
