using Tessaro.Engine;

namespace Vantor;

/// <summary>How presentations of one type treat others.</summary>
[Authored]
public sealed class PresentationDetails
{
    [Authored("type")]
    public PresentationType presentationType { get; private set; }

    [Authored("group")]
    public PresentationGroup[] presentationGroups { get; private set; } = [];
}
