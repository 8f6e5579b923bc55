/*
 * Builds pictures, figures and views with the content tools in a temporary folder and checks what
 * a game's library then finds in the bundles. The constructor writes a small set of sources that
 * builds without errors; a test adds or overwrites files with Write, and only then calls Build or
 * BuildAndOpen. Build asserts the expected outcome itself and hands back the report. xUnit makes a
 * new object of this class for each test, so neither files nor open bundles pass from one test to
 * another.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor.ContentTools.Tests;

public sealed class AssetBundlesTests : IDisposable
{
    /// <summary>
    /// Here y runs down from the top, while poses are measured upwards from the origin: with the
    /// origin at 20 60, a point x y becomes x - 20 and 60 - y. The clip leaves 10 to 30 across of
    /// the torso, which gives -10 to 10; the arm's tip at 38 gives 18, and the top of the glad face
    /// at 4 gives 56.
    /// </summary>
    private const string Figure = """
        <svg xmlns="http://www.w3.org/2000/svg" width="40" height="60">
          <g id="torso" data-pivot="20 50">
            <clipPath id="clip"><rect x="10" y="20" width="20" height="30"/></clipPath>
            <rect x="0" y="0" width="40" height="60" fill="#FF0000" clip-path="url(#clip)"/>
            <g id="arm" data-pivot="30 30"><rect x="28" y="28" width="10" height="4" fill="#00FF00"/></g>
            <rect x="14" y="24" width="4" height="4" fill="#0000FF"/>
          </g>
          <g id="face"><g id="glad"><rect x="14" y="4" width="12" height="12" fill="#FFFF00"/></g><g id="sad" display="none"><rect x="14" y="4" width="12" height="12" fill="#00FFFF"/></g></g>
        </svg>
        """;

    /// <summary>
    /// Figures with different parts can share these bones: the picture above has no tail, and it
    /// builds all the same. Wave turns the arm by 90 degrees within a second; cry shows Sad from
    /// half a second on while the torso rises by 10; stay holds one value, so it has no length.
    /// </summary>
    private const string Animal = """
        <looks>
          <Skeleton name="animal" origin="20 60" plays="wave">
            <bone part="torso">
              <bone part="tail"/>
              <bone part="arm"/>
              <slot name="mood"><picture name="Glad" part="glad"/><picture name="Sad" part="sad" hides="arm"/></slot>
            </bone>
            <clip name="wave" loop="true" arm.turn="0: 0, 1: 90 linear" tail.turn="5"/>
            <clip name="stay" arm.turn="5"/>
            <clip name="cry" mood.picture="0: Glad, .5: Sad" torso.move="0: 0 0, 1: 0 10 linear"/>
          </Skeleton>
        </looks>
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("bundles").FullName;
    private readonly Stage stage = new(DateTime.UnixEpoch);

    public AssetBundlesTests()
    {
        // The stars are filled in from the attribute "for": Red goes into the name and panel into
        // the layer, which makes a picture TileRed out of panel at half its size, 10 by 5.
        Write(
            "pictures.xml",
            """<pictures><stretch insets="2 3 4 5" pictures="panel"/><picture name="_Global/Art/Tile*" for="Red: panel"><layer art="*" scale="0.5"/></picture></pictures>"""
        );
        Write(
            "_Global/Art/panel.svg",
            """<svg xmlns="http://www.w3.org/2000/svg" width="20" height="10"><rect x="5" y="2" width="10" height="6" fill="#FF0000"/></svg>"""
        );
        Write("_Global/Figures/fox.svg", Figure);
        Write("_Global/Figures/Animal.xml", Animal);
        Write("_Global/Views/Fox.xml", """<Object><Skeleton name="fox" like="Figures/animal" art="fox"/></Object>""");
        Write("_Global/Views/Panel.xml", """<Sprite art="panel"/>""");
        // Uses the fox's picture without the animal's skeleton: once as bones of its own, once as
        // a still picture of two parts.
        Write(
            "_Global/Views/Statue.xml",
            """<Object art="fox"><Skeleton origin="0 60" part="torso"><bone part="arm"/></Skeleton><Sprite part="torso face"/></Object>"""
        );
        // Lowers both faces by 4 and leaves the rest, so that the top of the figure tells which
        // skin is on.
        Write("_Global/Figures/wolf.svg", Figure.Replace("y=\"4\" width=\"12\"", "y=\"8\" width=\"12\""));
        Write(
            "_Global/Views/Wolf.xml",
            """<Object><Skeleton like="Figures/animal" art="fox"><skin name="Wolf" art="wolf"/></Skeleton></Object>"""
        );
    }

    public void Dispose()
    {
        stage.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Pictures_come_back_with_their_size_place_insets_and_colour()
    {
        var library = BuildAndOpen();

        var panel = library.Find<Picture>("panel")!;
        Assert.Equal(
            (new Vector2(20, 10), new Rect(5, 2, 10, 6), new Insets(2, 3, 4, 5)),
            (panel.Size, panel.Area, panel.Insets)
        );
        // One pixel in from the region's corner is red already, so the atlas holds the painted
        // area without the empty edge around it.
        Assert.Equal(Colour.Parse("#FF0000"), panel.Texture.GetPixel(panel.Region.X + 1, panel.Region.Y + 1));
        Assert.Equal(new Vector2(10, 5), library.Find<Picture>("Art/TileRed.png")!.Size);
        Assert.Equal(new Vector2(20, 10), library.Make<Sprite>("Panel", stage.Root).Transform.Size);
    }

    [Fact]
    public void The_folder_of_an_ab_test_becomes_a_bundle_by_itself_and_goes_with_its_folder()
    {
        // Has the same name as the view in _Global, so a mix-up would show in the size: 7 by 7
        // against 20 by 10.
        Write("_ABTests/Blue/Panel.xml", """<Sprite size="7 7" colour="#0000FF"/>""");
        Assert.Equal(new Vector2(20, 10), BuildAndOpen().Make<Sprite>("Panel", stage.Root).Transform.Size);

        var file = Path.Combine(folder, "out", "AssetBundles", "Android", "ABTests", "blue");
        var bytes = File.ReadAllBytes(file);
        Assert.Equal($"Hash: {BundleHash.Of(bytes)}", File.ReadLines(file + ".manifest").First());
        // A library of its own, in which no other bundle can supply the view.
        using (var alone = new AssetLibrary())
        {
            alone.Open(bytes, "blue");
            Assert.Equal(new Vector2(7, 7), alone.Make<Sprite>("Panel", stage.Root).Transform.Size);
        }

        // With its sources gone, the next build has to delete the old bundle too, or it would stay
        // in the output.
        Directory.Delete(Path.Combine(folder, "AssetBundles", "_ABTests"), recursive: true);
        Build();
        Assert.False(File.Exists(file));
    }

    [Fact]
    public void A_picture_of_a_slot_hides_a_bone_while_it_is_shown()
    {
        var skeleton = BuildAndOpen().Find<ObjectTemplate>("Fox")!.Make(stage.Root).GetBelow<Skeleton>().Single();

        // Sad hides the arm, so the torso reaches furthest to the right: 30 - 20 = 10.
        skeleton.SetSlotPicture("mood", "Sad");
        Assert.Equal(10, skeleton.PoseBounds.Right);

        skeleton.SetSlotPicture("mood", "Glad");
        Assert.Equal(18, skeleton.PoseBounds.Right); // the arm's tip
    }

    [Fact]
    public void A_bone_inside_a_picture_of_a_slot_is_seen_with_that_picture_only()
    {
        // The tear is drawn inside the sad face and reaches to 40, which is 20 from the origin and
        // further than the arm.
        Write(
            "_Global/Figures/hare.svg",
            Figure.Replace(
                "fill=\"#00FFFF\"/>",
                "fill=\"#00FFFF\"/><g id=\"tear\"><rect x=\"38\" y=\"8\" width=\"2\" height=\"4\"/></g>"
            )
        );
        Write("_Global/Views/Hare.xml", "<Skeleton like='Figures/animal' art='hare'><bone part='tear'/></Skeleton>");
        var skeleton = BuildAndOpen().Make<Skeleton>("Hare", stage.Root);

        Assert.Equal(18, skeleton.PoseBounds.Right); // the arm's tip

        skeleton.SetSlotPicture("mood", "Sad");
        Assert.Equal(20, skeleton.PoseBounds.Right);
    }

    [Fact]
    public void A_figure_still_moves_at_its_pace_in_a_game_that_is_open_for_a_week()
    {
        var figure = BuildAndOpen().Find<ObjectTemplate>("Fox")!.Make(stage.Root).GetBelow<Skeleton>().Single();
        var track = figure.GetTrack(0)!;
        // Seven days in seconds. A float of this size has steps of 1/16 second, so adding 1/60 to
        // it would change nothing and the figure would stand still.
        track.Time = 604_800;
        for (var frame = 0; frame < 30; frame++)
            figure.Advance(1 / 60f);
        // Thirty frames of 1/60 are half a second, and the whole seconds before them are full
        // rounds of a clip that lasts one.
        Assert.Equal(0.5f, track.ClipTime, 0.001f);
    }

    [Fact]
    public void A_figure_is_cut_at_its_bones_and_moves_them()
    {
        var skeleton = BuildAndOpen().Find<ObjectTemplate>("Fox")!.Make(stage.Root).GetBelow<Skeleton>().Single();

        // From the feet: the torso ends 30 units wide at the arm's tip, the face above.
        Assert.Equal(new Rect(-10, 10, 28, 46), skeleton.PoseBounds);

        // Just short of a second, where the looping clip would begin again at 0. Turned around its
        // pivot at 30, the arm reaches only 2 to the right of it: 32 - 20 = 12.
        skeleton.Advance(0.9999f); // the arm points up by then
        Assert.Equal((-10, 12), (MathF.Round(skeleton.PoseBounds.Left), MathF.Round(skeleton.PoseBounds.Right)));
        Assert.Equal(["Glad", "Sad"], skeleton.GetSlotPictures("mood"));

        var completed = new List<string>();
        skeleton.Completed += track => completed.Add(track.Clip.Name);
        // Plays on a second track, while wave goes on in track 0.
        var cry = skeleton.Play(1, "cry", loop: false);
        skeleton.Advance(0.5f);
        // Sad begins at half a second, and the torso has risen by 5 of its 10 by then: 10 + 5 =
        // 15.
        Assert.Equal(("Sad", 15), (skeleton.GetSlotPicture("mood"), MathF.Round(skeleton.PoseBounds.Bottom)));

        cry.TimeScale = 0;
        skeleton.Advance(5);
        Assert.Equal((false, 0.5f), (cry.IsComplete, cry.ClipTime));

        cry.TimeScale = 1;
        skeleton.Advance(5);
        Assert.Contains("cry", completed);
        // Five seconds run far past the end of the clip, which holds its last pose: 10 + 10 = 20.
        Assert.Equal(20, MathF.Round(skeleton.PoseBounds.Bottom));

        skeleton.Play(1, "stay", loop: false); // a pose is complete at once
        skeleton.Advance(0.1f);
        Assert.Equal("stay", completed[^1]);

        // Wave, the clip that is left, doesn't set the mood, so the slot is back at its first
        // picture.
        skeleton.ClearTrack(1);
        Assert.Equal("Glad", skeleton.GetSlotPicture("mood"));
    }

    [Fact]
    public void A_figure_changes_its_skin_or_is_only_a_part_of_a_picture()
    {
        var library = BuildAndOpen();
        var wolf = library.Find<ObjectTemplate>("Wolf")!.Make(stage.Root).GetBelow<Skeleton>().Single();
        var statue = library.Find<ObjectTemplate>("Statue")!.Make(stage.Root);

        // The face begins at 4 in the fox and at 8 in the wolf: 60 - 4 = 56, and 60 - 8 = 52 after
        // the change.
        Assert.Equal(56, wolf.PoseBounds.Top);
        wolf.Skin = "Wolf";
        Assert.Equal(52, wolf.PoseBounds.Top);

        // With the origin at 0 60 nothing shifts sideways: torso and arm span 10 to 38, and 10 to
        // 40 in height. The sprite adds the face, which ends at 56, so it is 46 high instead of
        // 30.
        Assert.Equal(new Rect(10, 10, 28, 30), statue.GetBelow<Skeleton>().Single().PoseBounds);
        Assert.Equal(new Rect(10, 10, 28, 46), statue.GetBelow<Sprite>().Single().Picture!.Area);
    }

    [Theory]
    [InlineData("part='face'", "<bone part='arm'/>", 14, 44, 12, 12)] // the bone lies outside the part
    [InlineData("part='torso'", "", 10, 10, 28, 30)] // the arm has a bone only in other figures
    [InlineData("part='arm'", "", 28, 28, 10, 4)] // the part lies inside another one
    public void A_figure_of_some_parts_shows_all_of_them_and_nothing_else(
        string part,
        string bones,
        int x,
        int y,
        int width,
        int height
    )
    {
        Write("_Global/Figures/hare.svg", Figure.Replace("<g id=\"sad\" display=\"none\">", "<g display=\"none\">"));
        // A second figure of the same picture, with a bone for the arm. A bust of the torso
        // without that bone must still show the arm, up to 38.
        Write("_Global/Views/Hare.xml", "<Skeleton art='hare' part='torso'><bone part='arm'/></Skeleton>");
        Write("_Global/Views/Bust.xml", $"<Skeleton art='hare' origin='0 60' {part}>{bones}</Skeleton>");

        Assert.Equal(new Rect(x, y, width, height), BuildAndOpen().Make<Skeleton>("Bust", stage.Root).PoseBounds);
    }

    /// <summary>
    /// Each text has its mistake in the second line, and the report must name that line.
    /// </summary>
    [Theory]
    [InlineData("<records>\n<GenericDialogDate><Object/></GenericDialogDate></records>", "Did you mean \"GenericDialogData\"?")]
    [InlineData("<Object>\n<Button size='9 9'/></Object>", "This <Button> has no clip")]
    [InlineData("<Object>\n<Label sise='3'/></Object>", "Label has no field \"sise\"")]
    [InlineData("<Object>\n<Sprite art='tent'/></Object>", "Fair/Art/tent.png isn't always loaded when this file is.")]
    public void A_view_that_would_fail_when_shown_stops_the_build(string xml, string expected)
    {
        // The tent exists, but in another bundle than the view: there the mistake is when it is
        // loaded, not its name.
        Write("Fair/Art/tent.svg", Figure);
        Write("_Global/Views/Wrong.xml", xml);

        var summary = Build(succeeds: false).Report.Summary().ToString();

        Assert.Contains("Wrong.xml(2): error", summary, StringComparison.Ordinal);
        Assert.Contains(expected, summary, StringComparison.Ordinal);
    }

    [Fact]
    public void A_picture_that_an_event_replaces_keeps_its_parts_outside_the_event()
    {
        Write("Fair/event/Art/mole.svg", Figure);
        Write("_Global/Art/mole.svg", Figure);
        Write("_Global/Views/Mole.xml", "<Sprite art='mole' part='arm'/>");
        Build();
        var library = stage.Get<AssetLibrary>();
        // Only the global bundles are opened, as in a game without the event. The view must find
        // the arm in the picture of _Global, with its lower edge at 60 - 32 = 28.
        library.Open(BundlePath("global/art"));
        library.Open(BundlePath("global/views"));

        Assert.Equal(new Rect(28, 28, 10, 4), library.Make<Sprite>("Mole", stage.Root).Picture!.Area);
    }

    [Fact]
    public void Only_a_changed_bundle_is_written_again_and_gets_another_hash()
    {
        Build();
        var before = ReadManifest();
        var art = new FileInfo(BundlePath("global/art"));
        // The old time serves as a mark: it would be gone if the build wrote the file again.
        File.SetLastWriteTimeUtc(art.FullName, DateTime.UnixEpoch);

        Write("_Global/Views/Panel.xml", """<Sprite art="panel" colour="#FF0000"/>""");
        Build();

        var after = ReadManifest();
        Assert.Equal(["global/art", "global/figures", "global/views"], after.BundleNames);
        Assert.Equal(before.GetHash("global/art"), after.GetHash("global/art"));
        Assert.NotEqual(before.GetHash("global/views"), after.GetHash("global/views"));
        // FileInfo keeps what it has read once, so it has to look again.
        art.Refresh();
        Assert.Equal(DateTime.UnixEpoch, art.LastWriteTimeUtc);
    }

    [Fact]
    public void Pictures_kept_from_the_last_build_give_the_same_bundle_as_pictures_drawn_anew()
    {
        Build();
        // A view in the Art folder changes the bundle without touching a picture, so it is written
        // again with the pictures kept from before.
        Write("_Global/Art/Red.xml", """<Sprite art="panel" colour="#FF0000"/>""");
        Build();
        var withKeptPictures = File.ReadAllBytes(BundlePath("global/art"));

        // Takes away what the earlier builds have left, so that the pictures are drawn anew. The
        // bytes above have to be read before this.
        Directory.Delete(Path.Combine(folder, "out"), recursive: true);
        Build();

        Assert.Equal(File.ReadAllBytes(BundlePath("global/art")), withKeptPictures);
    }

    [Fact]
    public void A_wrong_view_or_sound_stops_the_build_with_its_file_and_line()
    {
        // Three separate mistakes go into one build, and the report has to name them all instead
        // of ending at the first.
        Write("_Global/Views/Wrong.xml", "<Object>\n  <Sprite art=\"panel\" part=\"lid\"/>\n</Object>");
        Write("_Global/Audio/sfx_purr.wav", "purr");
        // Leaves the cat with a part for which the animal has no bone.
        Write("_Global/Figures/cat.svg", Figure.Replace("id=\"torso\"", "id=\"body\""));
        Write("_Global/Views/Cat.xml", """<Object><Skeleton like="Figures/animal" art="cat"/></Object>""");

        var report = Build(succeeds: false).Report;

        var views = Path.Combine(folder, "AssetBundles", "_Global", "Views");
        Assert.Contains(
            $"{Path.Combine(views, "Wrong.xml")}(2): error : part=\"lid\" can't be read. The picture \"panel\" has no part \"lid\".",
            report.Summary().ToString(),
            StringComparison.Ordinal
        );
        Assert.Contains(
            "sfx_purr.wav(1): error : The sound sfx_purr can't be played",
            report.Summary().ToString(),
            StringComparison.Ordinal
        );
        Assert.Contains(
            "The part \"body\" of cat has no bone. Add <bone part=\"body\"/> to the skeleton.",
            report.Summary().ToString(),
            StringComparison.Ordinal
        );
    }

    /// <summary>
    /// Each case overwrites one of the constructor's files. Where the text has a line break, the
    /// mistake comes after it, so the report must say 2 instead of 1.
    /// </summary>
    [Theory]
    [InlineData("pictures.xml", "<pictures>\n<stretch", "pictures.xml(2): error : ")]
    [InlineData(
        "pictures.xml",
        "<pictures>\n<stretch insets='2 x 4 5' pictures='panel'/></pictures>",
        "pictures.xml(2): error : "
    )]
    [InlineData("pictures.xml", "<pictures>\n<stretch insets='2 3' pictures='panel'/></pictures>", "pictures.xml(2): error : ")]
    [InlineData("pictures.xml", "<pictures>\n<picture name='Big'/></pictures>", "pictures.xml(2): error : ")]
    [InlineData(
        "pictures.xml",
        "<pictures>\n<strech insets='2 3 4 5' pictures='panel'/></pictures>",
        "pictures.xml(2): error : "
    )]
    [InlineData(
        "pictures.xml",
        "<pictures>\n<stretch insets='2 3 4 5' pictures='pannel'/></pictures>",
        "pictures.xml(2): error : "
    )]
    [InlineData(
        "pictures.xml",
        "<pictures><picture name='Big'>\n<layer art='panel' size='2'/></picture></pictures>",
        "pictures.xml(2): error : "
    )]
    [InlineData(
        "_Global/Art/panel.svg",
        "<svg xmlns='http://www.w3.org/2000/svg' width='20' height='10'><g id='lid' data-pivot='2,5 1'/></svg>",
        "panel.svg(1): error : "
    )]
    [InlineData("_Global/Art/panel.svg", "<svg width='20' height='10'/>", "panel.svg(1): error : ")]
    [InlineData("_Global/Art/panel.svg", "<svg>\n<rect", "panel.svg(2): error : ")]
    public void A_picture_that_can_not_be_made_stops_the_build_with_its_file_and_line(string file, string text, string place)
    {
        Write(file, text);
        Assert.Contains(place, Build(succeeds: false).Report.Summary().ToString(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_damaged_sound_is_named_once_and_silent()
    {
        // WriteAllText writes UTF-8, where characters below 128 take one byte each, so this text
        // comes out as the bytes of a sound file.
        Write(
            "_Global/Audio/sfx_purr.wav",
            "RIFF\x24\0\0\0WAVEfmt \x10\0\0\0\x01\0\x01\0\x40\x1f\0\0\0\0\0\0\x02\0\x10\0data\x04\0\0\0miau"
        );
        Build();
        var bytes = File.ReadAllBytes(BundlePath("global/audio"));
        // The samples stand in the bundle as they are, so the word can be found; flipping one bit
        // of it damages this sound alone.
        bytes[bytes.AsSpan().IndexOf("miau"u8)] ^= 1;
        var library = stage.Get<AssetLibrary>();
        var log = new List<string>();
        // Listens before the bundle is opened, so that messages from opening and from both lookups
        // are caught; there must be one in all.
        stage.Logged += entry => log.Add(entry.Text);

        library.Open(bytes, "audio");
        Assert.Equal(("sfx_purr", 0), (library.Find<SoundClip>("sfx_purr")!.Name, library.Find<SoundClip>("sfx_purr")!.Length));
        Assert.Contains("The sound sfx_purr stays silent.", Assert.Single(log), StringComparison.Ordinal);
    }

    [Fact]
    public void A_broken_bundle_is_refused_or_loses_only_what_is_damaged()
    {
        Build();
        var bytes = File.ReadAllBytes(BundlePath("global/art"));
        var library = stage.Get<AssetLibrary>();
        var log = new List<string>();
        stage.Logged += entry => log.Add(entry.Text);

        // The range makes a copy, so the whole bytes are still there for the next step. A bundle
        // that is cut short is refused as a whole, without a message in the log.
        Assert.Contains(
            "art is damaged or incomplete",
            Assert.Throws<InvalidDataException>(() => library.Open(bytes[..^100], "art")).Message,
            StringComparison.Ordinal
        );

        // IDAT marks the pixel data of a PNG. The mark itself takes 4 bytes, so 8 further on is
        // the fifth byte of the data.
        var picture = bytes.AsSpan().IndexOf("IDAT"u8);
        bytes[picture + 8] ^= 0xFF;
        library.Open(bytes, "art");
        Assert.Equal("missing", library.Find<Picture>("panel")!.Texture.Name);
        Assert.Contains("in the bundle art can't be read", Assert.Single(log), StringComparison.Ordinal);
        // The same bytes were accepted a moment ago, so they are refused now because the bundle is
        // already open, not because of the damage.
        Assert.Throws<InvalidDataException>(() => library.Open(bytes, "art again"));
    }

    [Fact]
    public void A_picture_drawn_large_comes_from_the_small_atlas_if_the_whole_one_is_damaged()
    {
        Build();
        var bytes = File.ReadAllBytes(BundlePath("global/art"));
        // The small atlas comes before the whole one in the bundle, so the last IDAT belongs to
        // the whole one.
        bytes[bytes.AsSpan().LastIndexOf("IDAT"u8) + 8] ^= 0xFF;
        var library = stage.Get<AssetLibrary>();
        var bundle = library.Open(bytes, "art");
        var log = new List<string>();
        stage.Logged += entry => log.Add(entry.Text);
        var screen = stage.Get<Screen>();
        new SceneObject("panel", screen.Canvas).Add(new Sprite { Picture = library.Find<Picture>("panel") }).Transform.Size =
            new Vector2(20, 10);

        using var usual = screen.Capture();
        Assert.Equal(Colour.Parse("#FF0000"), usual.GetPixel(360, 640));
        Assert.Empty(log); // the whole atlas wasn't even read

        bundle.Unload(destroyAssets: false); // what is on the screen stays there
        // Twice the size asks for the whole atlas, which is read only now, after its bundle was
        // unloaded. As that fails, the small one is drawn larger and one message is logged.
        using var large = screen.Capture(scale: 2);
        Assert.Equal(Colour.Parse("#FF0000"), large.GetPixel(720, 1280));
        Assert.Contains("in the bundle art can't be read", Assert.Single(log), StringComparison.Ordinal);
    }

    /// <summary>
    /// Opens what the manifest names into the stage's library. It can be called only once in a
    /// test, as a bundle that is already open is refused.
    /// </summary>
    private AssetLibrary BuildAndOpen()
    {
        Build();
        var library = stage.Get<AssetLibrary>();
        foreach (var name in ReadManifest().BundleNames)
            library.Open(BundlePath(name));
        return library;
    }

    /// <summary>
    /// Each build gets new objects, so what it keeps from an earlier one has to come from the
    /// output folder. A wrong outcome fails the test with the report as its message.
    /// </summary>
    private ContentBuild Build(bool succeeds = true)
    {
        var build = new ContentBuild(folder, Path.Combine(folder, "out"));
        new AssetBundles().Run(build);
        Assert.True(build.Report.isSuccess == succeeds, build.Report.Summary().ToString());
        return build;
    }

    /// <summary>
    /// Uses a stage of its own, so that the manifest's bundle isn't open in the library under test
    /// and can be read again after each build.
    /// </summary>
    private BundleManifest ReadManifest()
    {
        using var reading = new Stage(DateTime.UnixEpoch);
        return reading.Get<AssetLibrary>().Open(BundlePath("Remote")).Load<BundleManifest>(BundleManifest.AssetName)!;
    }

    private string BundlePath(string bundle) => Path.Combine(folder, "out", "AssetBundles", "Android", "Remote", bundle);

    /// <summary>
    /// The path starts below AssetBundles. An existing file is replaced, which is how a test spoils
    /// one of the constructor's.
    /// </summary>
    private void Write(string path, string text)
    {
        path = Path.Combine(folder, "AssetBundles", path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
