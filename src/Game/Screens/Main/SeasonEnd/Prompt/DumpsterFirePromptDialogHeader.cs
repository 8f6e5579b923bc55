using Tessaro.Engine;

namespace Vantor;

/// <summary>The season's number above the dialog, in flames once the season can end.</summary>
public sealed class DumpsterFirePromptDialogHeader : GenericDialogSectionBase
{
    [Authored]
    private Label seasonLabel = null!;

    [Authored]
    private SceneObject flames = null!;

    public void Init(DumpsterFirePromptDialogHeaderData headerData, int seasonIndex, bool canAscend)
    {
        var format = canAscend ? headerData.episodeCompleteLabelLocId : headerData.episodeLabelLocId;
        seasonLabel.Text = format.FormatLocalized(seasonIndex + 1);
        flames.IsActiveSelf = canAscend;
    }
}
