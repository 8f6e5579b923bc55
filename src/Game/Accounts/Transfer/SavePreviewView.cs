using System.Globalization;
using Tessaro.Engine;

namespace Vantor;

/// <summary>What tells one game from another: its season, when it was last played, its eggs and its beer.</summary>
public sealed class SavePreviewView : Component
{
    [Authored]
    private Label dataLabel = null!;

    [Authored]
    private Label episodeLabel = null!;

    [Authored]
    private Label dateLabel = null!;

    [Authored]
    private Label eggsLabel = null!;

    [Authored]
    private Label beerLabel = null!;

    [Authored]
    private TzoButton keepButton = null!;

    public void Init(string place, UserDataPreview game, LinkConflictDialogData texts, Action onKeep)
    {
        var lastPlayed = DateTimeOffset.FromUnixTimeSeconds(Math.Clamp(game.lastPlayedUtcSeconds, 0, uint.MaxValue));
        dataLabel.Text = place;
        episodeLabel.Text = texts.episodeCountLocId.FormatLocalized(game.level);
        dateLabel.Text = lastPlayed.ToLocalTime().ToString(texts.dateFormatLocId, CultureInfo.InvariantCulture);
        eggsLabel.Text = game.eggs.ToString(CultureInfo.InvariantCulture);
        beerLabel.Text = game.beer.ToString(CultureInfo.InvariantCulture);
        keepButton.onClick += onKeep;
    }
}
