using Tessaro.Engine;

namespace Vantor;

/// <summary>The list that hangs from the filter button. A tap beside it closes it.</summary>
public sealed class GangCardsFilterView : ViewTemplate, IHideable
{
    [Authored]
    private CardsFilterButton[] filterButtons = [];

    [Authored]
    private TzoButton inputBlocker = null!;

    [Authored]
    private Animator list = null!;

    public event Action<CardFilterType>? onFilterButtonPress;

    public bool isHidden => !Object.IsActiveSelf;

    /// <summary>The player has closed the list without choosing.</summary>
    public event Action? onDismiss;

    public CardFilterType currentFilter { get; private set; }

    public void Init()
    {
        foreach (var row in filterButtons)
        {
            row.Init();
            row.onPress += HandleRowPress;
        }

        inputBlocker.onClick += Hide;
        inputBlocker.onClick += () => onDismiss?.Invoke();
        ChangeFilterButtonCheckmark(CardFilterType.AllCharacters);
    }

    public void Show()
    {
        Object.IsActiveSelf = true;
        list.Play("Open");
    }

    public void Hide() => Object.IsActiveSelf = false;

    public void HangAt(float x) => list.Transform.Offset = list.Transform.Offset with { X = x };

    public string GetLocalizedName(CardFilterType filter) => filterButtons.First(row => row.character == filter).localizedName;

    public void ChangeFilterButtonCheckmark(CardFilterType filter)
    {
        currentFilter = filter;
        foreach (var row in filterButtons)
            row.SetChecked(row.character == filter);
    }

    private void HandleRowPress(CardFilterType filter)
    {
        Hide();
        ChangeFilterButtonCheckmark(filter);
        onFilterButtonPress?.Invoke(filter);
    }
}
