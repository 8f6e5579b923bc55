namespace Vantor;

public sealed class RewardNotFoundException(string message) : RewardException(message);
