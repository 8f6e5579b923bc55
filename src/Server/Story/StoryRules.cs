namespace Vantor.Server;

/// <summary>Which scenes a player has seen pays nothing, so these keys are stored as the game sends them.</summary>
internal sealed class StoryRules : IServerFeature
{
    public void Register(FeatureRegistry server)
    {
        server.Rules.Accept<SetActivePlotpointAction>();
        server.Rules.Accept<SetPlotpointAsViewedAction>();
    }
}
