namespace Vantor;

public class RewardException : Exception
{
    public readonly IReward? reward;

    public RewardException(string message)
        : base(message) { }

    public RewardException(IReward reward, string message)
        : base(message)
    {
        this.reward = reward;
    }

    public RewardException(string message, Exception innerException)
        : base(message, innerException) { }
}
