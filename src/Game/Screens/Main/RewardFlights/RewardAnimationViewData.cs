using Tessaro.Engine;

namespace Vantor;

/// <summary>How rewards of a currency fly. The one without a currency is for all cards.</summary>
[ListedViewData]
[Authored]
public sealed class RewardAnimationViewData : ViewDataTemplate
{
    /// <summary>The currency.</summary>
    [Authored("currency")]
    public string id { get; private set; } = "";

    /// <summary>How many are made ahead, so that the first rewards cost no time.</summary>
    [Authored]
    public int ready { get; private set; }
}
