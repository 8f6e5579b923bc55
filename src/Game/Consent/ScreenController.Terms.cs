namespace Vantor;

/// <summary>Asks a player who is already in the game to agree to terms that have changed.</summary>
public sealed partial class ScreenController
{
    /// <summary>Does nothing for a player who has agreed to the published version.</summary>
    public void ShowTerms()
    {
        if (TOSConsentHelper.HasAcceptedTOS())
            return;

        var version = TOSConsentHelper.GetLatestPublishedPolicyVersion();
        var data = services.viewDataManager.Get<PrivacyPolicyDialogViewData>();
        services.ShowDialog<PrivacyPolicyDialog>(
            dialog => dialog.Init(data, () => Agree(dialog)),
            DialogAddParameters.FreeFloating with
            {
                showUnderlay = false,
                overrideLayer = data.overrideLayer,
            },
            data: data
        );

        void Agree(PrivacyPolicyDialog dialog)
        {
            TOSConsentHelper.ConsentToPolicyVersion(version);
            services.CloseDialog(dialog);
        }
    }
}
