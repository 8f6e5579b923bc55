using System.Collections;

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
        AddSection<NewGoalDialogInfoSection, NewGoalDialogInfoSectionData>().Init(data, content, goal, services.viewDataManager);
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
