using Tessaro.Engine;

namespace Vantor;

/// <summary>The list that hangs from the filter button. A click beside it closes it.</summary>
public sealed class GangCardsFilterView : HideableView
{
    [Authored]
    private CardsFilterButton[] filterButtons = [];

    [Authored]
    private TzoButton inputBlocker = null!;

    [Authored]
    private Animator list = null!;

    public event Action<CardFilterType>? onFilterButtonPress;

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

    public override void Show()
    {
        base.Show();
        list.Play("Open");
    }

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

[Authored]
public sealed class GangCardsFilterViewData : ViewDataTemplate;

/// <summary>One row of the open filter.</summary>
public sealed class CardsFilterButton : Component
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private Label label = null!;

    [Authored]
    private SceneObject checkmark = null!;

    public event Action<CardFilterType>? onPress;

    [Authored]
    public CardFilterType character { get; private set; }

    public string localizedName => label.Text;

    public void Init() => button.onClick += () => onPress?.Invoke(character);

    public void SetChecked(bool isChecked) => checkmark.IsActiveSelf = isChecked;
}
