using System.Globalization;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The developers' panel: a page of cheats for each tab. It exists only with the debug setting, and F1 opens it.</summary>
public sealed class CheatScreen : ViewTemplate, IUpdateable
{
    [Authored]
    private SceneObject menu = null!;

    [Authored]
    private TzoButton closeButton = null!;

    [Authored]
    private ResetUser reset = null!;

    [Authored]
    private LoadSnapshotCheatController loadSnapshotController = null!;

    [Authored]
    private SaveSnapshotCheatController saveSnapshotController = null!;

    [Authored]
    private RunPlotpointCheatController runPlotpointCheatController = null!;

    private CheatTabButton[] tabButtons = [];

    public bool isOpen => menu.IsActiveSelf;

    public Loader loader { get; private set; } = null!;

    public void Initialize(Loader loader)
    {
        this.loader = loader;
        foreach (var controller in Object.GetBelow<CheatController>(includeInactive: true))
            controller.Initialize(this, loader.Screens);
        saveSnapshotController.onSnapshotSaved += HandleSnapshotSaved;
        reset.Init(this, loader.Screens);

        tabButtons = [.. Object.GetBelow<CheatTabButton>(includeInactive: true)];
        foreach (var tab in tabButtons)
            tab.onPress += HandleTabPress;
        tabButtons[0].HandlePress(); // before the tabs get their sound, since nobody has pressed it

        var audio = loader.Screens.audioController;
        foreach (var tab in tabButtons)
            tab.onPress += _ => audio.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        closeButton.onClick += () => audio.PlaySFXSound(VantorAudioDataBase.BACK);
        closeButton.onClick += Close;
        lifetime.Update(loader.Screens.globalUpdateManager, this);
        Close();
    }

    public void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        if (Stage.Get<Input>().WentDown(Key.F1))
            Toggle();
    }

    public void Close() => menu.IsActiveSelf = false;

    public void Toggle() => menu.IsActiveSelf = !isOpen;

    public void DoReset()
    {
        Close();
        lifetime.End();
        loader.HardReset();
    }

    /// <summary>
    /// Has the server put another game in the place of the player's. If its answer gets lost, the next start shows which one it has.
    /// </summary>
    /// <param name="failure">What the log says if no answer comes, before the reason.</param>
    public void ReplaceGame(
        string servicePath,
        Dictionary<string, string>? fields,
        OnServiceCallSuccess onReplaced,
        string failure
    )
    {
        var (screens, waiting) = (loader.Screens, lifetime.Nested());
        Close();
        waiting.ShowSpinner(screens);
        screens.backendManager.MakeServiceCallAsync(
            servicePath,
            fields,
            reply =>
            {
                waiting.End();
                screens.actionManager.StopProcessing(); // what is unsent belongs to the game that is gone
                onReplaced(reply);
            },
            (_, message) =>
            {
                waiting.End();
                Log.Error($"{failure}: {message}");
                screens.ShowServerError(DoReset);
            }
        );
    }

    public void HandleTabPress(CheatTabButton tabButton)
    {
        foreach (var other in tabButtons.Where(tab => tab != tabButton))
            other.Deselect();
    }

    public void HandleSnapshotSaved() => loadSnapshotController.RefreshDropdown();

    public void PreFillPlotpointData(string currentEpisodeId) => runPlotpointCheatController.PreFill(currentEpisodeId);

    /// <summary>Late, so that the screens still find the panel open and leave the key alone.</summary>
    protected override void OnLateUpdate()
    {
        if (Stage.Get<Input>().WentDown(Key.Escape))
            Close();
    }
}

[Authored]
public sealed class CheatScreenData : ViewDataTemplate;

/// <summary>A tab of the <see cref="CheatScreen"/>, and the page that belongs to it.</summary>
public sealed class CheatTabButton : Component
{
    [Authored]
    private TzoButton tabButton = null!;

    [Authored]
    private SceneObject displayPanel = null!;

    public event Action<CheatTabButton>? onPress;

    public void Select() => Show(true);

    public void Deselect() => Show(false);

    public void HandlePress()
    {
        onPress?.Invoke(this);
        Select();
    }

    protected override void OnCreated() => tabButton.onClick += HandlePress;

    private void Show(bool isSelected)
    {
        displayPanel.IsActiveSelf = isSelected;
        tabButton.SetOn(isSelected);
    }
}

/// <summary>One cheat: a button, and the inputs that it reads. With input that makes no sense it does nothing.</summary>
public abstract class CheatController : LivingComponent
{
    [Authored]
    protected TzoButton button { get; private set; } = null!;

    protected CheatScreen cheatScreen { get; private set; } = null!;

    protected ScreenServices services { get; private set; } = null!;

    protected VantorContent Content => services.screenController.content;

    public virtual void Initialize(CheatScreen cheatScreen, ScreenServices services)
    {
        (this.cheatScreen, this.services) = (cheatScreen, services);
        lifetime.Follow(button, nameof(button.onClick), services.WithClick(DoCheat));
    }

    public abstract void DoCheat();

    protected void Queue(IAction action) => services.actionManager.QueueAction(action);

    protected static double? NumberIn(InputField field) =>
        double.TryParse(field.Text, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number : null;
}
