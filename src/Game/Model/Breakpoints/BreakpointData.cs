namespace Vantor;

public class BreakpointData : IBreakpointData
{
    public BreakpointData() { }

    public BreakpointData(string id, int progressAmount, string rewardId)
    {
        this.id = id;
        this.progressAmount = progressAmount;
        this.rewardId = rewardId;
    }

    public BreakpointData(BreakpointData source)
        : this(NewId.Text(), source.progressAmount, source.rewardId) { }

    public string id { get; set; } = "";

    public int progressAmount { get; set; }

    public string rewardId { get; set; } = "";

    public bool isContentSpecific => false;

    public static BreakpointData Create() => new() { id = NewId.Text() };

    public ISavedData CreateSavedData() => throw new NotImplementedException();

    public virtual IBreakpoint CreateBreakpoint(IRewardManager rewardManager) => new Breakpoint(this, rewardManager);
}
