using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

public enum GenericButtonColor
{
    Green = 0,
    Red = 1,
    Yellow = 2,
}

/// <summary>
/// A panel around a column of sections. Call <c>Init</c>, add the sections from top to bottom, then call
/// <see cref="FinalizeSections"/>. <see cref="QuitDialog"/> is a small example.
/// </summary>
public partial class GenericDialog : PopupView, IClosableDialog
{
    private readonly List<IGenericDialogSection> sections = [];
    private float panelPaddingX;
    private bool closeOnUnderlayPress;

    /// <summary>The player asked to close the dialog. The subscriber removes it.</summary>
    public event Action? onClosePress;

    /// <summary>The layout that new sections go into. A dialog may swap it, for example to fill a scroller.</summary>
    [Authored]
    protected AdvancedLayoutGroup sectionLayout { get; set; } = null!;

    /// <summary>The background, for dialogs that tint it.</summary>
    [Authored]
    protected Sprite? panel { get; private set; }

    /// <summary>Only set by the <c>Init</c> that takes it.</summary>
    protected ScreenServices services { get; private set; } = null!;

    protected ViewDataManager _viewDataManager { get; private set; } = null!;

    protected IViewManager _viewManager { get; private set; } = null!;

    protected IAudioController _audioController { get; private set; } = null!;

    /// <param name="spacing">The gap between two sections.</param>
    /// <param name="panelPaddingX">How much wider than the sections the panel is.</param>
    public void Init(ScreenServices services, float spacing, bool closeOnUnderlayPress, float panelPaddingX = 0)
    {
        this.services = services;
        Init(
            services.viewDataManager,
            services.viewManager,
            services.audioController,
            spacing,
            closeOnUnderlayPress,
            panelPaddingX
        );
    }

    /// <summary>For dialogs that can open before the game's screens exist, such as errors.</summary>
    public void Init(
        ViewDataManager viewDataManager,
        IViewManager viewManager,
        IAudioController audioController,
        float spacing,
        bool closeOnUnderlayPress,
        float panelPaddingX = 0
    )
    {
        (_viewDataManager, _viewManager, _audioController) = (viewDataManager, viewManager, audioController);
        (this.closeOnUnderlayPress, this.panelPaddingX) = (closeOnUnderlayPress, panelPaddingX);
        sectionLayout.mainSpacing = spacing;
    }

    /// <param name="onComplete">Fills the section. It is called before this method returns.</param>
    public void AddSection<T>(IViewData genericSectionViewData, Action<T>? onComplete = null)
        where T : class, IGenericDialogSection => _viewManager.Add<T>(genericSectionViewData, sectionLayout.Transform, section =>
        {
            sections.Add(section);
            onComplete?.Invoke(section);
        });

    public void FinalizeSections()
    {
        layerables = new LayerableGroup([
            _layerableElements,
            .. sections.Select(section => section.layerableElements),
            _layerableText,
            .. sections.Select(section => section.layerableText),
        ]);
        FitToSections();
    }

    public override void HandleUnderlayPress()
    {
        if (closeOnUnderlayPress)
            HandleClosePress();
    }

    public override void HandleBackButtonPressed()
    {
        if (!isTransitioning)
            HandleClosePress();
    }

    public override void Cleanup()
    {
        onClosePress = null;
        foreach (var section in sections)
        {
            if (_viewManager.IsManaging(section))
                _viewManager.Remove(section);
        }

        sections.Clear();
    }

    protected virtual void FitToSections()
    {
        sectionLayout.ForceUpdateContents();
        var layout = sectionLayout.Transform;
        layout.Size = layout.Size with { Y = sectionLayout.contentRect.Height };
        Transform.Size = layout.Size + new Vector2(panelPaddingX, 0); // the panel stretches with the dialog
    }

    protected virtual void HandleClosePress()
    {
        _audioController.PlaySFXSound(VantorAudioDataBase.BACK);
        onClosePress?.Invoke();
    }
}

[Authored]
public sealed class GenericDialogData : ViewDataTemplate, IDialogViewData;

/// <summary>One row of a <see cref="GenericDialog"/>.</summary>
public interface IGenericDialogSection : IView
{
    ILayerable layerableElements { get; }

    ILayerable layerableText { get; }

    float width { get; }

    float height { get; }
}

/// <summary>A section that takes the size given by <c>min</c> in its file.</summary>
public abstract class GenericDialogSectionBase : ViewTemplate, IGenericDialogSection
{
    private LayoutElement element = null!;

    public float width => element.Minimum.X;

    public float height
    {
        get => element.Minimum.Y;
        protected set
        {
            element.Minimum = element.Minimum with { Y = value };
            Transform.Size = Transform.Size with { Y = value };
        }
    }

    protected override void OnCreated() => element = Object.GetOrAdd<LayoutElement>();
}

/// <summary>Room between two sections.</summary>
public sealed class GenericDialogSpacer : GenericDialogSectionBase
{
    public void Init(float newHeight) => height = newHeight;
}

[Authored]
public sealed class GenericDialogSpacerData : ViewDataTemplate;
