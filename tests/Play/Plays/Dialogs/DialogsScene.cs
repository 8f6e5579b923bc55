using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor.Play;

/// <summary>The alley with the game's dialogs over it, all made as the game makes them.</summary>
internal sealed class DialogsScene
{
    private readonly SilentAudio audio = new();
    private readonly SceneObject[] targets;

    public DialogsScene(Stage stage)
    {
        var library = ShippedAssets.Open(stage);

        var canvas = stage.Get<Screen>().Canvas;
        new SceneObject("alley", canvas)
            .Add(new Sprite { Picture = library.Find<Picture>("background-season-end") })
            .SetNativeSize();
        targets =
        [
            AddTarget(canvas, "icon-gear", -310, 40),
            AddTarget(canvas, "icon-lock", 0, 330),
            AddTarget(canvas, "icon-clock", 310, -150),
        ];

        ViewData.Load(new DataManager(), AssetManager.Instance, null);
        new EntitiesDataBase(library.Bundles).Load(ViewData);
        Views.Load(canvas, null);
        Layers.Load(null);

        var layers = stage.Get<SortingLayers>();
        var (dialogs, top) = (layers.Find("Dialogs"), layers.Find(LayerManager.topLayer));
        Dialogs.Load(
            dialogs,
            top,
            ViewData.Get<DialogUnderlayViewData>(),
            ViewData.Get<InputBlockerViewData>(),
            Views,
            Layers,
            null
        );
        Tooltips.Load(dialogs, top, ViewData.Get<InputBlockerViewData>(), Views, Layers, null);
    }

    public ViewDataManager ViewData { get; } = new();

    public ViewManager Views { get; } = new();

    public LayerManager Layers { get; } = new();

    public DialogManager Dialogs { get; } = new();

    public TooltipManager Tooltips { get; } = new();

    /// <summary>All dialogs and tooltips that are there now.</summary>
    public IEnumerable<IPopup> Shown =>
        [
            .. Dialogs.GetStateInfo().stackedDialogs,
            .. Dialogs.GetStateInfo().freeFloatingDialogs,
            .. Tooltips.GetStateInfo().tooltips,
        ];

    public void ShowError(BackendResponseError code)
    {
        var data = ViewData.Get<ErrorDialogData>();
        Dialogs.Add<ErrorDialog>(data, DialogAddParameters.Stacked with { overrideLayer = data.layer }, dialog =>
        {
            dialog.Init(code, data, ViewData, Views, audio);
            dialog.onConfirmPressed += _ => Close(dialog);
        });
    }

    public void ShowMessage(string title, string message)
    {
        var data = ViewData.Get<SimpleMessageDialogData>();
        Dialogs.Add<SimpleMessageDialog>(data, DialogAddParameters.Stacked, dialog =>
        {
            dialog.Init(title, message, data.buttonLabel, ViewData, Views, audio);
            dialog.onConfirmPressed += () => Close(dialog);
        });
    }

    public void ShowServiceError() =>
        Dialogs.Add<ServiceConnectionErrorDialog>(
            ViewData.Get<ServiceConnectionErrorDialogData>(),
            DialogAddParameters.Stacked,
            dialog =>
            {
                dialog.Init(ViewData, Views, audio, ViewData.Get<SharedViewData>().localizedAndroidService);
                dialog.onContinuePressed += () => Close(dialog);
            }
        );

    /// <summary>A dialog with everything: a cross, two buttons, and one that waits for an answer.</summary>
    public void ShowQuestion() =>
        Dialogs.Add<GenericDialog>(ViewData.Get<GenericDialogData>(), DialogAddParameters.Stacked, dialog =>
        {
            dialog.Init(ViewData, Views, audio, spacing: 5, closeOnUnderlayPress: true);
            dialog.onClosePress += () => Close(dialog);
            dialog.AddSpacer(15);
            dialog.AddTitle("Sell the Moon?", hasCloseButton: true);
            dialog.AddText(
                "Pirra says it is hers. She has a letter, in her own handwriting, from the moon.",
                verticalPadding: 20
            );
            dialog.AddButtons(
                ("No", GenericButtonColor.Red, () => Close(dialog)),
                ("Both halves", GenericButtonColor.Green, () => Close(dialog))
            );
            GenericDialogButtonSingleLoading ask = null!;
            ask = dialog.AddLoadingButton("Ask Pirra", GenericButtonColor.Yellow, () => ask.UseLoadingSprite());
            dialog.AddSpacer(15);
            dialog.FinalizeSections();
        });

    public LoadingDialog ShowLoading()
    {
        LoadingDialog? shown = null;
        var data = ViewData.Get<LoadingDialogData>();
        Dialogs.Add<LoadingDialog>(data, DialogAddParameters.FreeFloating, dialog =>
        {
            dialog.Init(data.loadingIcon);
            shown = dialog;
        });
        return shown!;
    }

    public void ShowSpinner() => Views.Add<SpinnerBlockerView>(ViewData.Get<SpinnerBlockerViewData>(), view =>
        {
            view.Init("Counting the money, twice");
            Layers.Add(view.layerableElements, Stage.Current.Get<SortingLayers>().Find(LayerManager.topLayer));
        });

    /// <summary>Shows tooltips beside icons at both edges and in the middle.</summary>
    public void ShowTooltips()
    {
        ShowTooltip(targets[0], PositionAlignment.VERTICAL, "It is always the same bottle.");
        ShowTooltip(targets[1], PositionAlignment.ANY, ViewData.Get<SharedViewData>().localizedComingSoon);
        ShowTooltip(targets[2], PositionAlignment.HORIZONTAL, "Guests pay twice to make the gong stop.");
    }

    /// <summary>Gives the back key to the dialog that would get it in the game.</summary>
    public void PressBack() => (Dialogs.topFreeFloating ?? Dialogs.topDialog)?.HandleBackButtonPressed();

    public void Close(IDialog dialog) => Dialogs.Remove(dialog, DialogRemoveParameters.Animated, null);

    private static SceneObject AddTarget(SceneObject canvas, string icon, float x, float y)
    {
        var target = new SceneObject(icon, canvas).Add(
            new Sprite { Picture = Stage.Current.Get<AssetLibrary>().Find<Picture>(icon) }
        );
        target.SetNativeSize();
        target.Transform.Offset = new Vector2(x, y);
        return target.Object;
    }

    private void ShowTooltip(SceneObject target, PositionAlignment alignment, string text) =>
        Tooltips.Add<GenericTooltip>(
            ViewData.Get<GenericTooltipData>(),
            new TooltipAddParameters(target, true, alignment),
            (tooltip, side) => tooltip.Init(Views, text, side)
        );

    private sealed class SilentAudio : ClipAudioController
    {
        public override void PlaySFXSound(string audioGroupId) { }
    }
}
