using Tessaro.Engine;

namespace Vantor;

/// <summary>One half of the switch between this season and all seasons.</summary>
public sealed class CardsHeaderDisplayButton : Component
{
    [Authored]
    private TzoButton button = null!;

    public event Action<CardsEpisodeDisplayMode>? onPress;

    [Authored]
    public CardsEpisodeDisplayMode episodeDisplayMode { get; private set; }

    public void Select() => button.SetOn(true);

    public void Deselect() => button.SetOn(false);

    public void Init() => button.onClick += () => onPress?.Invoke(episodeDisplayMode);
}
