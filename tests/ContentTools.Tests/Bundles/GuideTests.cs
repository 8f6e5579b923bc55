using System.Text.RegularExpressions;
using Tessaro.Engine;

namespace Vantor.ContentTools.Tests;

/// <summary>The guide to the view language shows only what works: with the game's own art and these classes.</summary>
public sealed partial class GuideTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly AssetLibrary library;
    private readonly List<string> log = [];

    public GuideTests()
    {
        stage.Logged += entry => log.Add(entry.Text);
        library = stage.Get<AssetLibrary>();
        GameAssets.Register(library);

        var bundles = Path.Combine(Repository.Content, "..", "out", "content", "AssetBundles", "Android", "Remote", "global");
        foreach (var bundle in new[] { "interface", "characters" })
            library.Open(Path.Combine(bundles, bundle));

        foreach (Match example in Example().Matches(File.ReadAllText(Path.Combine(Repository.Content, "views.md"))))
        {
            // The looks are in the bundles; one example shows the same ones before a view that uses them.
            var xml = LooksElement().Replace(example.Groups["xml"].Value, "");
            if (xml.Trim().Length > 0)
                library.Add($"{FirstElement().Match(xml).Groups["name"]}.xml", xml);
        }
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Its_dialog_and_scheme_can_be_made()
    {
        var dialog = library
            .Find<SimpleMessageDialogData>("SimpleMessageDialogData")!
            .GetAssetReference()
            .asset!.Make<SimpleMessageDialog>(stage.Root);
        var scheme = library
            .Find<SchemeActiveViewData>("SchemeActiveViewData")!
            .GetAssetReference()
            .asset!.Make<SchemeActiveView>(stage.Root);

        dialog.Init("Title", "Message", "Fine", null!, null!, null!);
        Assert.Equal(["Title", "Message", "Fine"], dialog.Object.GetBelow<Label>().Select(label => label.Text));
        Assert.Single(scheme.layerableBG.GetRenderers());
        Assert.Equal(
            (4, 3),
            (scheme.layerableCashCollectButton.GetRenderers().Count, scheme.layerableCustomerProgress.GetRenderers().Count)
        );
        Assert.Empty(log);
    }

    [Fact]
    public void Its_figure_works_and_its_rules_are_read()
    {
        var wendel = library.Make<CharacterView>("CharacterView", stage.Root);
        wendel.Object.Get<Animator>()!.SetTrigger("Tint");
        stage.Step(0.3);

        Assert.Equal("work", wendel.animation.GetTrack(0)!.Clip.Name);
        Assert.Equal(Colour.Parse("#FFE3A0"), wendel.animation.Colour);
        var rules = library.Find<PresentationConfig>("PresentationConfig")!.presentationDetails[0].presentationGroups[0];
        Assert.Equal([PresentationType.Gacha, PresentationType.CardUnlock], rules.normalBehaviours);
        Assert.Empty(log);
    }

    [GeneratedRegex("```xml\n(?<xml>.*?)```", RegexOptions.Singleline)]
    private static partial Regex Example();

    [GeneratedRegex("<looks>.*?</looks>", RegexOptions.Singleline)]
    private static partial Regex LooksElement();

    [GeneratedRegex(@"<(?<name>\w+)")]
    private static partial Regex FirstElement();
}
