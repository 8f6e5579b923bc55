namespace Vantor.Play;

public static class AmountHintsPlay
{
    [Play("A click on cash, beer or eggs tells what they are for, and the next click does what it was meant for")]
    public static void AmountHints(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.Wait(1);
        foreach (
            var (button, hint) in new[]
            {
                ("aboutCash", "Buys schemes"),
                ("aboutBeer", "Makes your cards better"),
                ("aboutEggs", "For crates"),
            }
        )
        {
            player.Tap(button);
            player.See(hint);
            player.Wait(0.5f);
            player.Shot(button);
        }

        player.TapAt(0.66f, 0.995f); // the button of the eggs reaches above what it explains
        player.Wait(0.5f);
        player.SeeNo<GenericTooltip>();

        player.Tap("schemeCardsButton");
        player.See("What this season earns");

        player.Start(Saves.EightSchemes);
        player.Tap("aboutCash");
        player.See("After T come aa");
        player.Wait(0.5f);
        player.Shot("letters");
    }
}
