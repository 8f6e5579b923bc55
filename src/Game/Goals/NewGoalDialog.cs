using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The tutorial presents a goal. The code that opens the dialog removes it when it asks to be closed.</summary>
public sealed class NewGoalDialog : GenericDialog
{
    private const float SPACING = 5;

    private bool useInstantTransition;

    /// <summary>The button, for the tutorial to lift.</summary>
    public LayerableComponentSet confirmLayerables { get; } = new(nameof(NewGoalDialog));

    public void Init(IContent content, IGoal goal, ScreenServices services)
    {
        Init(services, SPACING, closeOnUnderlayPress: true);
        var data = services.viewDataManager.Get<NewGoalDialogData>();
        AddTitle(data.localizedTitle, hasCloseButton: false, data.titleColor);
        AddSpacer(5);
        AddSection<NewGoalDialogInfoSection>().Init(data, content, goal, services.viewDataManager);
        AddSpacer(5);
        AddConfirmButton(data);
        AddSpacer(5);
        FinalizeSections();
    }

    public override IEnumerator TransitionOut()
    {
        if (!useInstantTransition)
            yield return base.TransitionOut();
    }

    private void AddConfirmButton(NewGoalDialogData data)
    {
        var button = AddButton(data.confirmButtonLocId, GenericButtonColor.Green, HandleConfirmPress, data.confirmButtonPadding);
        button.SetButtonName("ConfirmButton");
        confirmLayerables.Add(button.layerableElements);
        confirmLayerables.Add(button.layerableText);
    }

    /// <summary>The tutorial goes on at once.</summary>
    private void HandleConfirmPress()
    {
        useInstantTransition = true;
        HandleClosePress();
    }
}

[Authored]
public sealed class NewGoalDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public Colour titleColor { get; private set; }

    [Authored]
    public Colour goalInfoLabelColor { get; private set; }

    [Authored]
    public Colour goalAmountLabelColor { get; private set; }

    [Authored]
    public LocalizableString confirmButtonLocId { get; private set; } = null!;

    /// <summary>How much wider than usual the button is.</summary>
    [Authored]
    public float confirmButtonPadding { get; private set; }

    [Authored("titleLocId")]
    public LocalizableString localizedTitle { get; private set; } = null!;
}

/// <summary>A goal at a glance: its kind, its icon and its target.</summary>
public sealed class NewGoalDialogInfoSection : GenericDialogSectionBase
{
    [Authored]
    private Label goalLabel = null!;

    [Authored]
    private Sprite goalIcon = null!;

    [Authored]
    private Label goalAmountLabel = null!;

    public void Init(NewGoalDialogData dialogData, IContent content, IGoal goal, ViewDataManager viewDataManager)
    {
        var kind = GoalViewData.Of(goal, viewDataManager);
        goalLabel.Text = kind.GetGoalTypeLabel(viewDataManager, content, goal);
        goalIcon.Picture = kind.GetGoalTypeIcon(viewDataManager, content, goal);
        goalAmountLabel.Text = NumberFormatter.FormatDouble(goal.targetProgression);
        (goalLabel.Colour, goalAmountLabel.Colour) = (dialogData.goalInfoLabelColor, dialogData.goalAmountLabelColor);
    }
}

[Authored]
public sealed class NewGoalDialogInfoSectionData : ViewDataTemplate;
