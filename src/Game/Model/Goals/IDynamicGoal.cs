namespace Vantor;

/// <summary>A goal whose target is worked out once, when it starts.</summary>
public interface IDynamicGoal : IGoal
{
    double GenerateDynamicTargetProgression(IUserData userData);
}
