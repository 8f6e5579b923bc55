namespace Vantor;

/// <summary>Plays when the player can pay for a scheme.</summary>
public sealed class SchemeAvailablePlotpointSequence(SchemeAvailablePlotpointSequenceData record) : PlotpointSequence(record)
{
    protected override void Watch(ISeason season)
    {
        var scheme = (VantorScheme)season.GetBusiness(record.businessId);
        TriggerWhen(() => !scheme.businessSavedData.isPurchased && scheme.CanAfford() && scheme.MeetsBothBuyUnlockRequirements());
    }
}
