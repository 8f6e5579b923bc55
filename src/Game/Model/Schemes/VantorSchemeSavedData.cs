namespace Vantor;

public class VantorSchemeSavedData : BusinessSavedData
{
    public override GameStateChange statesToDeleteSavedDataOn => GameStateChange.ContentSwitch | GameStateChange.Ascension;
}
