namespace Vantor.Play;

/// <summary>Cards that plays ask for.</summary>
internal static class CardIds
{
    public const string BottleReturns = "Currency101";
    public const string DumpsterDiving = "Currency102";
    public const string UmbrellaRental = "Currency103";
    public const string GutterSpa = "Currency109";
    public const string SockPowerPlant = "Currency128";
    public const string HookADuck = "Currency201";
    public const string Founder = "Currency301";
    public const string Suit = "Currency302";
    public const string Speaker = "Currency303";
    public const string NightMayor = "Currency304";
    public const string Treasurer = "Currency311";
    public const string Countess = "Currency313";
    public const string Builder = "Currency321";
    public const string Volunteer = "Currency331";
    public const string Toasted = "Currency332";
    public const string Captain = "Currency334";
    public const string Salesman = "Currency341";
    public const string Cousin = "Currency344";
    public const string Moustache = "Currency405";
    public const string Fireflies = "Currency407";
    public const string GoodRope = "Currency411";
}
