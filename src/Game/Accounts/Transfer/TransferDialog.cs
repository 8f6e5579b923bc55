using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Signs the player in at the platform's game service and links that account to this game.</summary>
public sealed class TransferDialog : GenericDialog
{
    public const float FIRST_PARTY_TIMEOUT = 10;

    private TransferDialogData data = null!;
    private SharedViewData shared = null!;
    private IFirstPartyService platform = null!;
    private TransferAccountSection transferAccountSection = null!;
    private Lifetime? waiting;

    /// <summary>The account belongs to another game already.</summary>
    public event Action<UserDataPreview>? onAccountConflict;

    private string ServiceName => shared.localizedAndroidService;

    public void Init(ScreenServices services, IFirstPartyService firstPartyService)
    {
        Init(services, spacing: 8, closeOnUnderlayPress: true);
        (data, shared, platform) = (services.viewDataManager.Get<TransferDialogData>(), services.shared, firstPartyService);
        platform.Initialize();

        AddTitle(data.titleLocId, hasCloseButton: true, data.titleColour);
        transferAccountSection = AddSection<TransferAccountSection>();
        transferAccountSection.Init(data, shared);
        transferAccountSection.onSignInPressed += HandleSignInPressed;
        transferAccountSection.onSignOutPressed += HandleSignOutPressed;
        AddText(data.crossPlatformSupportLocId.FormatLocalized(shared.localizedAndroid), size: 21);
        AddButton(shared.localizedContactSupport, GenericButtonColor.Yellow, ContactSupport, paddingX: 70)
            .SetButtonName("contactSupportButton");
        AddSpacer(12);
        FinalizeSections();
        ShowState();
        CheckLink();
    }

    public override void HandleBackButtonPressed()
    {
        if (waiting is not { HasEnded: false })
            base.HandleBackButtonPressed();
    }

    public void HandleSignInPressed()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        var attempt = waiting = lifetime.WaitForService(
            services,
            data.connectingLocId.FormatLocalized(ServiceName),
            FIRST_PARTY_TIMEOUT,
            HandleFailure
        );
        services.userData.SetIncludeGameServiceId(false);
        platform.SignIn(HandleAnswer, silent: false);

        void HandleAnswer(bool isSignedIn)
        {
            if (attempt != waiting)
                return; // the player has tried again since

            if (attempt.HasEnded)
                platform.SignOut(null); // the player has been told that it failed, and nothing was linked
            else if (isSignedIn)
                LinkAccount(SelectAccountOption.none, force: false);
            else
                HandleFailure();
        }
    }

    public void HandleSignOutPressed()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        var signingOut = waiting = lifetime.Nested();
        signingOut.ShowSpinner(services, data.signingOutLocId.FormatLocalized(ServiceName));
        platform.SignOut(_ =>
        {
            signingOut.End();
            ShowState();
        });
    }

    public void LinkAccount(SelectAccountOption selectedAccount, bool force)
    {
        waiting?.End();
        waiting = lifetime.Nested();
        waiting.ShowSpinner(services, data.connectingLocId.FormatLocalized(ServiceName));
        services.userData.LinkUserAccount(
            _ => HandleAccountLinkingSucceeded(),
            HandleAccountConflict,
            platform.GetUserId(),
            platform.GetServiceName(),
            selectedAccount,
            force,
            (_, _) => HandleFailure()
        );
    }

    /// <summary>
    /// "Signed in" and "Your account code" promise that the code leads to this game. Another game may have taken it, or the link was
    /// cut short.
    /// </summary>
    private void CheckLink() =>
        services.userData.IsUidLinked(
            platform.GetServiceName(),
            LocalGameService.KnownCode(),
            reply =>
            {
                if (lifetime.HasEnded || waiting is not null || !reply.TryGetBool(out var isLinked, "isLinked") || isLinked)
                    return;

                if (reply.TryGetBool(out var isTaken, "isTaken") && isTaken)
                {
                    LocalGameService.ForgetCode();
                    CheckLink(); // has the new code linked, too
                }

                if (!platform.IsActiveAndAuthenticated)
                    return;

                VantorPlayerPrefs.SetFirstPartyServiceId("");
                platform.SignOut(_ => ShowState());
            },
            (_, message) => Log.Warning($"The account's link can't be checked: {message}")
        );

    private void HandleAccountLinkingSucceeded()
    {
        waiting?.End();
        VantorPlayerPrefs.SetFirstPartyServiceId(platform.GetUserId());
        ShowState();
    }

    private void HandleAccountConflict(UserDataPreview other)
    {
        waiting?.End();
        onAccountConflict?.Invoke(other);
    }

    private void HandleFailure()
    {
        waiting?.End();
        platform.SignOut(null);
        services.userData.SetIncludeGameServiceId(true);
        ShowState();
        if (!Stage.Get<SheetState>().WasCancelled)
            services.ShowServiceError(ServiceName);
    }

    private void ShowState() => transferAccountSection.RefreshDisplayVariants(platform.IsActiveAndAuthenticated);

    private void ContactSupport()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        Stage.Get<InfoPages>().Open(GameSettingsUtilities.GetZenDeskUrl($"{services.userData.userID}"));
    }
}

[Authored]
public sealed class TransferDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    public LocalizableString titleLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString signInToSyncGooglePlayLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString signInLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString signOutLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString signedInLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString crossPlatformSupportLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString connectingLocId { get; private set; } = null!;

    [Authored]
    public LocalizableString signingOutLocId { get; private set; } = null!;

    [Authored]
    public Colour titleColour { get; private set; } = Colour.White;
}

/// <summary>Says what signing in is good for, and has the button to sign in or out.</summary>
public sealed class TransferAccountSection : GenericDialogSectionBase
{
    [Authored]
    private Label explanationLabel = null!;

    [Authored]
    private SceneObject gameServicesSignedOutVariant = null!;

    [Authored]
    private TzoButton gameServicesSignInButton = null!;

    [Authored]
    private Label gameServicesSignInLabel = null!;

    [Authored]
    private SceneObject gameServicesSignedInVariant = null!;

    [Authored]
    private Label gameServicesSignedInLabel = null!;

    [Authored]
    private TzoButton gameServicesSignOutButton = null!;

    [Authored]
    private Label gameServicesSignOutLabel = null!;

    public event Action? onSignInPressed;

    public event Action? onSignOutPressed;

    public void Init(TransferDialogData dialogData, SharedViewData sharedViewData)
    {
        explanationLabel.Text = dialogData.signInToSyncGooglePlayLocId;
        gameServicesSignInLabel.Text = dialogData.signInLocId;
        gameServicesSignOutLabel.Text = dialogData.signOutLocId;
        gameServicesSignedInLabel.Text = dialogData.signedInLocId.FormatLocalized(sharedViewData.localizedAndroidService);
        gameServicesSignInButton.onClick += () => onSignInPressed?.Invoke();
        gameServicesSignOutButton.onClick += () => onSignOutPressed?.Invoke();
    }

    public void RefreshDisplayVariants(bool isSignedIn) =>
        (gameServicesSignedInVariant.IsActiveSelf, gameServicesSignedOutVariant.IsActiveSelf) = (isSignedIn, !isSignedIn);
}

[Authored]
public sealed class TransferAccountSectionData : ViewDataTemplate;
