using Tessaro.Engine;

namespace Vantor;

/// <summary>Short ways to add sections. Each returns the section, for what the short way doesn't cover.</summary>
public partial class GenericDialog
{
    /// <summary>The warm white of all dialog texts that don't ask for another colour.</summary>
    private static readonly Colour TextColour = Colour.Parse("#FFF8EC");

    /// <summary>Adds a section whose record is named after it (QuitDialogContentSectionData). The caller initialises it.</summary>
    /// <exception cref="InvalidOperationException">The section's view can't be made. The log says why.</exception>
    public T AddSection<T>()
        where T : class, IGenericDialogSection => AddSection<T>(_viewDataManager.GetOfView<T>());

    /// <summary>The same for a record of another name.</summary>
    public TSection AddSection<TSection, TData>()
        where TSection : class, IGenericDialogSection
        where TData : class, IViewData => AddSection<TSection>(_viewDataManager.Get<TData>());

    private T AddSection<T>(IViewData data)
        where T : class, IGenericDialogSection
    {
        T? added = null;
        AddSection<T>(data, section => added = section);
        return added ?? throw new InvalidOperationException($"{data.GetType().Name} made no {typeof(T).Name} for {this}.");
    }

    /// <param name="hasCloseButton">Shows a cross that closes the dialog.</param>
    /// <param name="colour">Null means the warm white of all dialog texts.</param>
    public GenericDialogTitle AddTitle(string title, bool hasCloseButton, Colour? colour = null)
    {
        var section = AddSection<GenericDialogTitle>();
        section.Init(title, colour ?? TextColour, hasCloseButton);
        section.onXButtonPressed += HandleClosePress;
        return section;
    }

    /// <summary>A spacer, unless the height is 0: even a flat one would take the spacing between sections once more.</summary>
    public void AddGap(float height)
    {
        if (height > 0)
            AddSpacer(height);
    }

    public GenericDialogSpacer AddSpacer(float height)
    {
        var section = AddSection<GenericDialogSpacer>();
        section.Init(height);
        return section;
    }

    /// <param name="colour">Null means the warm white of all dialog texts.</param>
    public GenericDialogText AddText(string text, float verticalPadding = 10, Colour? colour = null, float size = 24)
    {
        var section = AddSection<GenericDialogText>();
        section.Init(text, verticalPadding, colour ?? TextColour, size);
        if (services is not null) // an error before the game has loaded is a short text of the game's own
            section.ScrollIfLong(services.globalUpdateManager);
        return section;
    }

    /// <param name="paddingX">Makes the button this much wider than usual.</param>
    public GenericDialogButtonSingle AddButton(string label, GenericButtonColor colour, Action onPress, float paddingX = 0)
    {
        var section = AddSection<GenericDialogButtonSingle>();
        section.Init(_viewDataManager.Get<GenericDialogButtonSingleData>(), label, colour, paddingX: paddingX);
        section.onPress += onPress;
        return section;
    }

    /// <summary>Adds a button that can show a spinner instead of its label.</summary>
    public GenericDialogButtonSingleLoading AddLoadingButton(string label, GenericButtonColor colour, Action onPress)
    {
        var section = AddSection<GenericDialogButtonSingleLoading>();
        section.Init(_viewDataManager.Get<GenericDialogButtonSingleLoadingData>(), label, colour);
        section.onPress += onPress;
        return section;
    }

    public GenericDialogButtonDouble AddButtons(
        (string Label, GenericButtonColor Colour, Action OnPress) left,
        (string Label, GenericButtonColor Colour, Action OnPress) right
    )
    {
        var section = AddSection<GenericDialogButtonDouble>();
        section.Init(_viewDataManager.Get<GenericDialogButtonDoubleData>(), left.Label, right.Label, left.Colour, right.Colour);
        section.onPressLeft += left.OnPress;
        section.onPressRight += right.OnPress;
        return section;
    }
}
