using Tessaro.Engine;

namespace Vantor;

/// <summary>Which of two games the player keeps.</summary>
public enum DataSelection
{
    Local = 0,
    Remote = 1,
}

/// <summary>Leads from the transfer dialog through the choice between two games to the restart with the chosen one.</summary>
public sealed class AccountTransfer(ScreenServices services, IFirstPartyService platform)
{
    private string firstPartyId = "";
    private string firstPartyName = "";

    public void Begin() =>
        services.ShowDialog<TransferDialog>(dialog =>
        {
            dialog.Init(services, platform);
            dialog.onClosePress += () => services.CloseDialog(dialog);
            dialog.onAccountConflict += other => services.CloseDialog(dialog, () => ShowConflict(other));
        });

    private void ShowConflict(UserDataPreview other)
    {
        (firstPartyId, firstPartyName) = (platform.GetUserId(), platform.GetServiceName());
        services.ShowDialog<LinkConflictDialog>(dialog =>
        {
            dialog.Init(services, other, PreviewThisGame());
            dialog.onDataSelection += selection => Keep(selection, dialog);
            dialog.onClosePress += () =>
            {
                platform.SignOut(null); // the account still belongs to the other game
                services.userData.SetIncludeGameServiceId(true);
                services.CloseDialog(dialog);
            };
        });
    }

    private UserDataPreview PreviewThisGame()
    {
        var content = services.screenController.content;
        var seasonsCompleted = content.vantorContentData.isEvent
            ? services.userData.seasonsCompletedInAlley
            : content.vantorContentSavedData.totalSeasonsCompleted;
        return new(
            services.userData.userID,
            seasonsCompleted + 1,
            services.timerService.GetUnixTimeStampInSeconds(),
            int.CreateSaturating(services.currencyManager.GetCurrencyAmount(CurrencyIds.Eggs)),
            int.CreateSaturating(services.currencyManager.GetCurrencyAmount(CurrencyIds.Beer))
        );
    }

    private void Keep(DataSelection selection, LinkConflictDialog dialog)
    {
        if (firstPartyId.Length == 0 || firstPartyName.Length == 0)
        {
            Log.Error("User Linking option selected but service id/name missing.");
            return;
        }

        var waiting = dialog.lifetime.Nested();
        waiting.ShowSpinner(services);
        dialog.isWaiting = true; // for good: without an answer, the server may have done it all the same
        var account = selection == DataSelection.Remote ? SelectAccountOption.gameService : SelectAccountOption.platform;
        services.userData.LinkUserAccount(
            HandleLinked,
            null,
            firstPartyId,
            firstPartyName,
            account,
            forceLink: true,
            HandleError
        );

        void HandleLinked(bool isLinked)
        {
            waiting.End();
            VantorPlayerPrefs.SetFirstPartyServiceId(firstPartyId);
            services.CloseDialog(dialog, ShowSuccess);
        }

        void HandleError(BackendResponseError error, string message)
        {
            waiting.End();
            services.ShowServiceError(services.shared.localizedAndroidService);
        }
    }

    private void ShowSuccess() =>
        services.ShowDialog<LinkSuccessDialog>(dialog =>
        {
            dialog.Init(services);
            dialog.onReloadPressed += () =>
                services.dialogManager.Remove(dialog, DialogRemoveParameters.AtOnce, services.screenController.HardReset);
        });
}
