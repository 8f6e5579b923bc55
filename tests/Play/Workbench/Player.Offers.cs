namespace Vantor.Play;

public sealed partial class Player
{
    /// <summary>Unless a play asks for them, offers run without popping up: they would get in its way at any change of screen.</summary>
    public bool SeesOffers { get; set; }

    private void KeepOffersQuiet()
    {
        if (SeesOffers || !IsInGame)
            return;

        foreach (var offer in Services.offerManager.enabledOffers)
            Services.offerManager.RemoveDisplay(offer);
    }
}
