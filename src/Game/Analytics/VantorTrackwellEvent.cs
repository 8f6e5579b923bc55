using System.Globalization;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>An event of a game whose amounts outgrow every whole number.</summary>
public abstract class VantorTrackwellEvent(string eventName) : TrackwellEvent(eventName)
{
    /// <summary>1,234,567 is 1.234567 with the exponent 6.</summary>
    public static float SplitDoubleIntoComponents(double amount, out int exponent)
    {
        amount = Math.Min(amount, double.MaxValue); // infinity would never get smaller
        for (exponent = 0; amount > 999; exponent += 3)
            amount /= 1000;
        return (float)amount;
    }

    /// <summary>The amount loses its fraction and stops at the limits of an int.</summary>
    public void AddCurrencyIn(
        string? currencyName,
        double amount,
        string? source,
        string? subsource,
        string? itemType,
        string? itemSubType,
        string? itemName,
        int numPurchases,
        int itemCountPerPurchase,
        string? displayName
    ) =>
        base.AddCurrencyIn(
            currencyName,
            int.CreateSaturating(amount),
            source,
            subsource,
            itemType,
            itemSubType,
            itemName,
            numPurchases,
            itemCountPerPurchase,
            displayName
        );

    /// <inheritdoc cref="AddCurrencyIn"/>
    public void AddCurrencyOut(
        string? currencyName,
        double amount,
        string? source,
        string? subsource,
        string? itemType,
        string? itemSubType,
        string? itemName,
        int numPurchases,
        int itemCountPerPurchase,
        string? displayName
    ) =>
        base.AddCurrencyOut(
            currencyName,
            int.CreateSaturating(amount),
            source,
            subsource,
            itemType,
            itemSubType,
            itemName,
            numPurchases,
            itemCountPerPurchase,
            displayName
        );

    /// <summary>The values of cash that comes in or goes out.</summary>
    protected void Initialize(
        double amount,
        string? source,
        string? subsource,
        string? itemType,
        string? itemName,
        int itemAmount
    )
    {
        Add("amountBase", SplitDoubleIntoComponents(amount, out var exponent).ToString("F3", CultureInfo.InvariantCulture));
        Add("amountExp", exponent);
        Add("source", source, 64);
        Add("subsource", subsource, 64);
        Add("itemType", itemType, 64);
        Add("itemName", itemName, 64);
        Add("itemAmount", itemAmount);
    }
}

/// <summary>The player has read one frame of a story scene.</summary>
public sealed class DialogEvent : TrackwellEvent
{
    public const string EVENT_NAME = "dialogEvent";
    public const int NAME_SIZE = 64;

    /// <param name="dialogScreen">The frame's number, from 1.</param>
    /// <param name="duration">Whole seconds spent on the frame.</param>
    public DialogEvent(string? name, int plotPoint, int dialogScreen, int totalDialog, int duration)
        : base(EVENT_NAME)
    {
        Add("name", name, NAME_SIZE);
        Add("plotPoint", plotPoint);
        Add("dialogScreen", dialogScreen);
        Add("totalDialog", totalDialog);
        Add("duration", duration);
    }
}

/// <summary>The game has come to a point that is worth knowing about.</summary>
public sealed class VantorActionEvent : VantorTrackwellEvent
{
    public const string APP_INITIALIZED = "appInitialized";
    public const string ASSET_DOWNLOAD_START = "assetDownloadStart";
    public const string ASSET_DOWNLOAD_COMPLETE = "assetDownloadComplete";
    public const string USER_DATA_LOADED = "userDataLoaded";
    public const string ASSET_DATA_LOADED = "assetDataLoaded";
    public const string ATT_ALLOWED = "attAllowed";
    public const string ATT_DENIED = "attDenied";
    public const string CONTENT_SWITCH = "contentSwitch";

    public VantorActionEvent(string? actionName, string? source)
        : base("action")
    {
        Add("name", actionName, 64);
        Add("source", source, 64);
    }
}

/// <summary>The player has earned cash.</summary>
public sealed class VantorCashInEvent : VantorTrackwellEvent
{
    public const string EVENT_NAME = "cashIn";

    public VantorCashInEvent(double amount, string? source, string? subsource, string? itemType, string? itemName, int itemAmount)
        : base(EVENT_NAME) => Initialize(amount, source, subsource, itemType, itemName, itemAmount);
}

/// <summary>The player has spent cash.</summary>
public sealed class VantorCashOutEvent : VantorTrackwellEvent
{
    public const string EVENT_NAME = "cashOut";

    public VantorCashOutEvent(
        double amount,
        string? source,
        string? subsource,
        string? itemType,
        string? itemName,
        int itemAmount
    )
        : base(EVENT_NAME) => Initialize(amount, source, subsource, itemType, itemName, itemAmount);
}

/// <summary>The player is asked to download bundles.</summary>
public sealed class VantorDownloadPromptEvent : TrackwellEvent
{
    public const int ASSET_BUNDLE_SIZE_SIZE = 40;

    public VantorDownloadPromptEvent(string? actionName, string? size)
        : base("downloadPrompt")
    {
        Add("name", actionName, 64);
        Add("size", size, ASSET_BUNDLE_SIZE_SIZE);
    }
}
