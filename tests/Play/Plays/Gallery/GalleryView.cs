/*
 * Builds the gallery's pages and drives their widgets. Open registers classes and layouts with the
 * library and makes the view; OnCreated then hooks up the buttons, fills the shelf and the list,
 * starts both scrollers on one update manager and shows the first page. From then on OnUpdate
 * moves the bars, the shelf's scroller sets the page counter through a paginator, and taps send
 * the list's scroller to a row or an end.
 */
using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Five pages that show every widget, with the code that each one needs.</summary>
internal sealed class GalleryView : Component
{
    private const int Rows = 200;
    private const float SecondsToFill = 6;

    private static readonly string[] Icons =
    [
        "icon-cash",
        "icon-beer",
        "icon-egg",
        "icon-crystal",
        "icon-star",
        "icon-trophy",
        "icon-ticket",
        "icon-gang",
        "icon-clock",
    ];

    [Authored]
    private List<TzoButton> tabs = [];

    [Authored]
    private List<SceneObject> pages = [];

    [Authored]
    private Dropdown who = null!;

    [Authored]
    private InputField nickname = null!;

    [Authored]
    private List<TzoButton> choices = [];

    [Authored]
    private TzoButton holdButton = null!;

    [Authored]
    private Label holdLabel = null!;

    [Authored]
    private CustomScroller offerScroller = null!;

    [Authored]
    private AdvancedLayoutGroup offerLayout = null!;

    [Authored]
    private SceneObject pageCounterParent = null!;

    [Authored]
    private CustomScroller scroller = null!;

    [Authored]
    private AdvancedLayoutGroup layout = null!;

    [Authored]
    private List<IProgressBar> bars = [];

    [Authored]
    private FilledSpriteProgressBar mug = null!;

    [Authored]
    private FilledSpriteProgressBar star = null!;

    [Authored]
    private List<Skeleton> gang = [];

    private readonly ViewManager views = new();
    private readonly LayerManager layers = new();
    private AssetLibrary library = null!;
    /// <summary>
    /// Null until the view manager hands the counter over in FillShelf's callback.
    /// </summary>
    private PageCounterView? pageCounter;
    /// <summary>
    /// Counts clicks and the tics of a long press together.
    /// </summary>
    private int held;

    public CustomScroller Scroller => scroller;

    public static GalleryView Open(Stage stage)
    {
        var library = stage.Get<AssetLibrary>();
        // Classes and layouts must be known before Make, as OnCreated already asks for cards and
        // rows.
        library.Classes.Add(typeof(GalleryView).Assembly);
        library.Classes.Add(typeof(AdaptiveTransformBase).Assembly); // the spare parts
        foreach (var name in new[] { "Gallery.xml", "GalleryRow.xml", "GalleryCard.xml" })
        {
            // The names are those of embedded resources; for an unknown one the stream is null and
            // StreamReader throws.
            using var xml = new StreamReader(typeof(GalleryView).Assembly.GetManifestResourceStream(name)!);
            library.Add(name, xml.ReadToEnd());
        }

        return library.Make<GalleryView>("Gallery", stage.Get<Screen>().Canvas);
    }

    /// <summary>
    /// Numbers start at 1, so row 100 is child 99. This holds as long as the layout has no children
    /// but the rows, in the order they were added.
    /// </summary>
    public Transform Row(int number) => layout.Object.Children[number - 1].Transform;

    protected override void OnCreated()
    {
        library = Stage.Get<AssetLibrary>();
        var updates = new SceneObject("updates", Object).Add<VantorGlobalUpdateManager>();
        ChooseOneOf(tabs, ShowPage);
        ChooseOneOf(choices, _ => { });
        who.Options = ["Pirra", "Wendel", "Helmo", "Vesk", "Tobrin"];
        who.Changed += chosen => nickname.Text = $"Old {who.Options[chosen]}";
        holdButton.onClick += () => holdLabel.Text = $"Got {++held}";
        holdButton.onLongPressTic += () => holdLabel.Text = $"Got {++held}";

        OnTap("cheer", () => Act("happy"));
        OnTap("scare", () => Act("worried"));
        OnTap("walk", () => Act("walk"));
        FillShelf();
        FillList();
        offerScroller.Init(updates);
        scroller.Init(updates);
        // ChooseOneOf may switch the first tab on, but its handlers are added after that, so the
        // page has to be shown here.
        ShowPage(0);
    }

    protected override void OnUpdate()
    {
        // Runs from 0 to 1.2 in 7.2 seconds and starts over: 0.5 after 3 seconds, 0.3 after 9. For
        // the last 1.2 seconds of a round the bars are given more than 1.
        var share = (float)(Clock.Now / SecondsToFill % 1.2);
        for (var i = 0; i < bars.Count; i++)
            bars[i].SetProgress(share);
        mug.SetProgress(share);
        star.SetProgress(share);
    }

    /// <summary>Switching one of them on switches the others off.</summary>
    private static void ChooseOneOf(List<TzoButton> buttons, Action<int> choose)
    {
        // Makes sure that one button is on from the start; the list must not be empty.
        if (!buttons.Exists(button => button.isOn))
            buttons[0].Toggle();
        foreach (var button in buttons)
        {
            button.onClick += () =>
            {
                // Only those that are on are toggled, since Toggle would switch the others on. The
                // tapped button itself is left alone.
                foreach (var other in buttons.Where(other => other != button && other.isOn))
                    other.Toggle();
                choose(buttons.IndexOf(button));
            };
        }
    }

    private void ShowPage(int shown)
    {
        // Switches the others off in the same pass; an index outside the list would hide all
        // pages.
        for (var i = 0; i < pages.Count; i++)
            pages[i].IsActiveSelf = i == shown;
    }

    private void Act(string clip) => gang.ForEach(animal => animal.Play(0, clip, loop: true));

    private void FillShelf()
    {
        var cards = Icons.Select(icon => Make<GalleryCard>("GalleryCard", offerLayout, icon)).ToArray();
        var paginator = new Paginator(3, enforceStaticPageIndexes: true, cards);
        var viewData = new ViewDataManager();
        new EntitiesDataBase(library.Bundles).Load(viewData);
        views.Load(Object, null);
        layers.Load(null);
        views.Add<PageCounterView>(viewData.Get<PageCounterViewData>(), pageCounterParent.Transform, counter =>
        {
            pageCounter = counter;
            counter.Init(layers, views, viewData);
            counter.SetPageCount(paginator.numPages);
            counter.SetActivePage(0);
        });

        offerScroller.onMoved += () =>
        {
            // The first card that has its point inside the scroller's view, or -1 if none has.
            var middle = Array.FindIndex(cards, card =>
                offerScroller.GetContentPointRelativePosition(Vector3.Zero, card.Transform) is RelativePosition.Inside
            );
            // Pages count from 1 and the division drops the rest: card index 1 gives 2 / 3 + 1 =
            // 1, index 2 gives page 2, index 5 page 3, and -1 page 1. If the paginator refuses the
            // page, the counter stays as it was.
            if (paginator.TryGoToPage((middle + 1) / paginator.pageSize + 1))
                pageCounter?.SetActivePage(paginator.currentPageIndex);
        };
    }

    private void FillList()
    {
        layout.Lock(); // lay the rows out once, after all are added
        for (var number = 1; number <= Rows; number++)
        {
            // The icons repeat: row 1 takes the second, row 8 the last, and row 9 the first again.
            var row = Make<GalleryRow>("GalleryRow", layout, Icons[number % Icons.Length]);
            row.Init(number);
            row.onPress += pressed => ScrollTo(pressed.Transform);
        }

        layout.Unlock(updateContents: true);
        OnTap("top", () => scroller.SnapToTarget(CustomScroller.SnapTarget.Top));
        OnTap("end", () => scroller.SnapToTarget(CustomScroller.SnapTarget.Bottom));
        // The row is looked up at the tap, not here.
        OnTap("find", () => ScrollTo(Row(100)));
    }

    private void ScrollTo(Transform row) =>
        scroller.AutoScrollTo(
            row,
            new AutoScrollParameters(AutoScrollAlignment.TargetCentered, lockOnStart: true, unlockOnEnd: true)
        );

    private T Make<T>(string view, AdvancedLayoutGroup parent, string icon)
        where T : GalleryCard
    {
        var made = library.Make<T>(view, parent.Object);
        made.Show(library.Find<Picture>(icon)!);
        return made;
    }

    /// <summary>
    /// Looks among inactive buttons too, as most pages are hidden at any time. Single throws unless
    /// exactly one button has the name, so a missing or doubled name shows as soon as the view is
    /// made.
    /// </summary>
    private void OnTap(string name, Action act) =>
        Object.GetBelow<TzoButton>(includeInactive: true).Single(button => button.Object.Name == name).onClick += act;
}
