namespace Vantor;

/// <summary>What a scheme's place shows: a locked scheme, one that can be bought, or one at work.</summary>
public interface ISchemeStateView : IView
{
    ILayerable layerableBG { get; }

    ILayerable layerableElements { get; }

    ILayerable layerableText { get; }

    string schemeId { get; }
}
