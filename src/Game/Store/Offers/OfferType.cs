namespace Vantor;

public enum OfferType
{
    CharacterOffer = 0,
    BundleOffer = 1,
    SpecialOffer = 2,
}
