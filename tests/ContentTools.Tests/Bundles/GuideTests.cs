/*
 * Runs the guide's XML examples on a real stage, together with bundles from an earlier content
 * build. The constructor adds each example to the asset library under the name of its first
 * element, and the tests find or make the assets by that name. Engine messages collect in log, and
 * a test that expects it to be empty fails on a complaint even when the result looks right.
 */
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
        // Subscribes before anything is registered or opened, so messages from loading count too.
        stage.Logged += entry => log.Add(entry.Text);
        library = stage.Get<AssetLibrary>();
        GameAssets.Register(library);

        // Nothing here builds these bundles: they must already lie in the out folder beside the
        // content folder.
        var bundles = Path.Combine(Repository.Content, "..", "out", "content", "AssetBundles", "Android", "Remote", "global");
        foreach (var bundle in new[] { "interface", "characters" })
            library.Open(Path.Combine(bundles, bundle));

        foreach (Match example in Example().Matches(File.ReadAllText(Path.Combine(Repository.Content, "views.md"))))
        {
            var xml = example.Groups["xml"].Value;
            library.Add($"{FirstElement().Match(xml).Groups["name"]}.xml", xml);
        }
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("views.md")]
    [InlineData("README.md")]
    [InlineData("../README.md")]
    [InlineData("../CONTRIBUTING.md")]
    public void Its_links_lead_to_files_that_exist(string guide)
    {
        var path = Path.Combine(Repository.Content, guide);
        var links = LinkedFile().Matches(File.ReadAllText(path)).Select(link => link.Groups["file"].Value).ToList();

        // Assert.All passes on an empty list, so a pattern that found nothing would go unnoticed
        // without this.
        Assert.NotEmpty(links);
        Assert.All(links, link => Assert.True(Path.Exists(Path.Combine(Path.GetDirectoryName(path)!, link)), link));
    }

    [Fact]
    public void Its_spotlight_is_a_hole_in_the_shade()
    {
        var screen = stage.Get<Screen>();
        screen.Camera.Background = Colour.White;
        library.Find<ObjectTemplate>("Object")!.Make(screen.Canvas);

        using var picture = screen.Capture();
        Assert.Equal(Colour.White, picture.GetPixel(360, 440));
        Assert.NotEqual(Colour.White, picture.GetPixel(360, 840));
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

    /// <summary>
    /// Singleline lets the lazy group run across line ends, and it still stops at the first closing
    /// fence, so each block is a match of its own.
    /// </summary>
    [GeneratedRegex("```xml\n(?<xml>.*?)```", RegexOptions.Singleline)]
    private static partial Regex Example();

    /// <summary>
    /// The path ends at a '#', so views.md#text gives views.md. Web addresses don't match because
    /// of their colon, nor do bare anchors, as the path needs at least one character.
    /// </summary>
    [GeneratedRegex(@"\]\((?<file>[^)#:]+)[)#]")]
    private static partial Regex LinkedFile();

    [GeneratedRegex(@"<(?<name>\w+)")]
    private static partial Regex FirstElement();
}
