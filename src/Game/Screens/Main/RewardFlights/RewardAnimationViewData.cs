using Tessaro.Engine;

namespace Vantor;

/// <summary>The flight of one currency's rewards.</summary>
[ListedViewData]
[Authored]
public class RewardAnimationViewData : ViewDataTemplate
{
    /// <summary>The currency's id.</summary>
    [Authored("currency")]
    public string id { get; private set; } = "";

    /// <summary>How many views are made in advance, so that the first rewards don't cause a stutter.</summary>
    [Authored]
    public int ready { get; private set; }
}
