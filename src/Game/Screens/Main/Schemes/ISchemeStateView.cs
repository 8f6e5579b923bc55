namespace Vantor;

/// <summary>What a scheme's slot shows: a locked scheme, one that can be bought, or a running one.</summary>
public interface ISchemeStateView : IView
{
    ILayerable layerableBG { get; }

    ILayerable layerableElements { get; }

    ILayerable layerableText { get; }

    string schemeId { get; }
}
