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

internal sealed class DrawnParts : IDrawnSet
{
    private readonly List<ISorted> members = [];

    public IEnumerable<string> Names =>
        members.Select(member => (member is Canvas ? "canvas " : "") + ((Component)member).Object.Name);

    public void Add(Graphic graphic) => members.Add(graphic);

    public void Add(Canvas canvas) => members.Add(canvas);
}
