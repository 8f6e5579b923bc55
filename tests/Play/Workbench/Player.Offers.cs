namespace Vantor.Play;

// Offers pop up in front of everything, and most plays are about something else.
public sealed partial class Player
{
    /// <summary>Unless a play is about offers, the player closes each one that pops up.</summary>
    public bool ReadsOffers { get; set; }

    private void CloseOffer()
    {
        if (ReadsOffers || !IsInGame || !Game.HasScreens)
            return;

        if (Services.presentationManager.activePresentation is OfferProductDetailsDialogPresentation)
            Services.dialogManager.GetStateInfo().stackedDialogs.OfType<OffersProductDetailsDialog>().Last().HandleClosePress();
    }
}
