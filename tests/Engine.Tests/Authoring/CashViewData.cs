namespace Tessaro.Engine.Tests;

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

[Authored]
internal sealed class CashStep : DataAsset
{
    public int count;
}

internal enum Mood
{
    Calm,
    Wild,
}
