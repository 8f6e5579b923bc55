using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Stands while the game loads: a bar with its label and percentage, and a new tip every few seconds.</summary>
public class EmbeddedTitleScreen : ViewTemplate
{
    private const float TipFadeSeconds = 0.1f;

    [Authored]
    private Label loadingBarText = null!;

    [Authored]
    private Label loadingBarPercentText = null!;

    [Authored]
    protected Label tipText = null!;

    [Authored]
    private ProgressBar loadingBar = null!;

    /// <summary>Null where the tip never changes.</summary>
    [Authored]
    private EmbeddedLocalizationConfig? localizationConfig;

    private SequenceHandle? tipRotation;

    public virtual void Init()
    {
        SetLoadingBarAmount(0);
        SetLoadingBarText("Checking for updates...");
    }

    public void InitTips()
    {
        UpdateTip();
        tipRotation?.Stop();
        if (localizationConfig is not null)
            tipRotation = Run(RotateTips(localizationConfig.interval));
    }

    public virtual void UpdateTip() => tipText.Text = localizationConfig?.GetTip()?.GetLocalized() ?? "";

    public void SetLoadingBarAmount(float amount)
    {
        // As a float, 0.6 is a little more than 0.6, and would be rounded up to 61%.
        var percent = Math.Ceiling(Math.Round(amount * 100.0, 3));
        loadingBarPercentText.Text = $"{percent}%";
        loadingBar.SetProgress(amount);
    }

    public void SetLoadingBarText(string text) => loadingBarText.Text = text;

    public override void Cleanup()
    {
        tipRotation?.Stop();
        if (loadingBar.IsAlive)
            SetLoadingBarAmount(0);
    }

    private IEnumerator RotateTips(float interval)
    {
        while (true)
        {
            yield return new Seconds(interval - TipFadeSeconds);
            yield return DialogUtility.TransitAlphaText(1, 0, TipFadeSeconds, null, tipText);
            UpdateTip();
            Run(DialogUtility.TransitAlphaText(0, 1, TipFadeSeconds, null, tipText));
        }
    }
}

/// <summary>A bar that shows a little from the start on, so that it is recognised as one.</summary>
public sealed class LoadingProgressBar : ProgressBar
{
    [Authored]
    private float minScaleWidth = 0.05f;

    [Authored]
    private float scaleWidth = 1;

    public override void SetProgress(float ratio) => base.SetProgress(Math.Max(minScaleWidth, Clamp(ratio) * scaleWidth));
}

/// <summary>The tips of the title screen.</summary>
[Authored]
public sealed class EmbeddedLocalizationConfig : DataAsset
{
    [Authored("tips")]
    private List<LocalizableString> nameLocIds = [];

    private int preIndex = -1;

    /// <summary>Seconds between two tips.</summary>
    [Authored]
    public float interval { get; private set; } = 5;

    /// <summary>Any tip but the last one, if there is a choice. Null where there are no tips.</summary>
    public LocalizableString? GetTip()
    {
        if (nameLocIds.Count < 2)
            return nameLocIds.FirstOrDefault();

        var dice = Stage.Current.Get<Random>();
        var last = preIndex;
        while (preIndex == last)
            preIndex = dice.Next(nameLocIds.Count);
        return nameLocIds[preIndex];
    }
}
