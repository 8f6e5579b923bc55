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

    public void Select()
    {
        if (!button.isOn)
            button.Toggle();
    }

    public void Deselect()
    {
        if (button.isOn)
            button.Toggle();
    }

    public void Init() => button.onClick += () => onPress?.Invoke(episodeDisplayMode);
}
