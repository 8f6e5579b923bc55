namespace Vantor;

/// <summary>A product that appears for a while when its triggers and conditions allow. All times are in seconds.</summary>
public abstract class BaseOfferData : BaseProductData
{
    public string nameLocId { get; set; } = "";

    public string descLocId { get; set; } = "";

    public OfferTrigger[] triggers { get; set; } = [];

    /// <summary>All of them must hold. An offer without conditions never appears.</summary>
    public string[] conditionIds { get; set; } = [];

    public OfferDisplay[] displays { get; set; } = [];

    /// <summary>How long the offer stays, unless it has an <see cref="endTime"/>.</summary>
    public long duration { get; set; }

    /// <summary>How often it may appear; negative for any number.</summary>
    public int maxActivations { get; set; }

    public string discountBadgeLineALocId { get; set; } = "";

    public string discountBadgeLineBLocId { get; set; } = "";

    public bool showTimer { get; set; }

    /// <summary>A colour as in HTML.</summary>
    public string backgroundColor { get; set; } = "";

    public int sizeContainer { get; set; }

    /// <summary>How often it may be bought; -1 for any number.</summary>
    public int purchaseLimit { get; set; }

    public OfferType offerType { get; set; }

    /// <summary>Unix time from which the offer may appear; -1 for always.</summary>
    public long startTime { get; set; }

    /// <summary>Unix time at which the offer ends, if above 0.</summary>
    public long endTime { get; set; }

    public override bool isContentSpecific => true;
}
