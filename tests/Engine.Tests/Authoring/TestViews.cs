using System.Numerics;

namespace Tessaro.Engine.Tests;

/// <summary>Classes for the views of these tests, written as the game's own are.</summary>
internal sealed class CashView : Component
{
    [Authored]
    private readonly List<Label> _lines = [];

    [Authored]
    private Label amount = null!;

    [Authored]
    private Transform? icon;

    [Authored]
    private Animator? attract;

    [Authored]
    private int steps = 5;

    [Authored]
    private Colour tint = Colour.White;

    [Authored, Layer]
    private int front;

    [Authored("slot")]
    private List<CashSlot> slots = [];

    [Authored]
    public DrawnParts? LayerableElements { get; private set; }

    [Authored]
    public DrawnParts? LayerableText { get; private set; }

    [Authored]
    public DrawnParts? LayerableButton { get; private set; }

    public Label Amount => amount;

    public IReadOnlyList<Label> Lines => _lines;

    public Transform? Icon => icon;

    public Animator? Attract => attract;

    public int Steps => steps;

    public Colour Tint => tint;

    public int Front => front;

    public IReadOnlyList<CashSlot> Slots => slots;

    public string SeenWhenCreated { get; private set; } = "";

    public List<string> Calls { get; } = [];

    protected override void OnCreated() => SeenWhenCreated = $"{amount.Text} {amount.Object.Parent!.Name}";

    [Authored]
    private void ShowReward() => Calls.Add("reward");

    [Authored]
    private void Handle(int number) => Calls.Add($"handle {number}");
}

[Authored]
internal sealed class CashSlot
{
    public Transform place = null!;

    public Vector2 offset;
}

internal sealed class DrawnParts : IDrawnSet
{
    private readonly List<ISorted> members = [];

    public IEnumerable<ISorted> Members => members;

    public IEnumerable<string> Names =>
        members.Select(member => (member is Canvas ? "canvas " : "") + ((Component)member).Object.Name);

    public void Add(Graphic graphic) => members.Add(graphic);

    public void Add(Canvas canvas) => members.Add(canvas);
}

internal enum Mood
{
    Calm,
    Wild,
}

[Authored]
internal sealed class CashViewData : DataAsset
{
    [Authored]
    private readonly ObjectTemplate viewRef = null!;

    [Authored]
    private string? _title;

    [Authored]
    private Mood mood;

    [Authored]
    private Mood[] moods = [];

    [Authored]
    private CashRule? first;

    [Authored("rule")]
    private List<CashRule> rules = [];

    [Authored("step")]
    public List<CashStep> Steps { get; private set; } = [];

    public ObjectTemplate View => viewRef;

    [Authored]
    public CashViewData? Other { get; private set; }

    [Authored]
    public AnimatorController? ButtonLook { get; private set; }

    [Authored]
    public AnimatorController? OddLook { get; private set; }

    public string? Title => _title;

    public Mood Mood => mood;

    public Mood[] Moods => moods;

    public CashRule? First => first;

    public List<CashRule> Rules => rules;

    public bool IsLoaded { get; private set; }

    protected override void OnLoaded() => IsLoaded = true;
}

[Authored]
internal sealed class CashStep : DataAsset
{
    public int count;
}

[Authored]
internal class CashRule
{
    public string id = null!;

    public double factor = 1;

    public Type? of;
}

[Authored]
internal sealed class StrictCashRule : CashRule
{
    public int limit;
}
