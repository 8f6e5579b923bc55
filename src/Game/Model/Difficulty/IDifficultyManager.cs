namespace Vantor;

/// <summary>Makes a season harder each time it is played again.</summary>
public interface IDifficultyManager
{
    /// <summary>How often the running season was played before: the index into the increment tables.</summary>
    float GlobalModifier { get; }

    void UpdateGlobalModifier(float modifier);

    /// <param name="cap">The most the result may be; 0 or less means no cap.</param>
    double Get(float[]? increment, double amount, double cap, IncrementMode mode);

    int Get(float[]? increment, int amount, int cap, IncrementMode mode);

    float Get(float[]? increment, float amount, float cap, IncrementMode mode);

    void Cleanup();
}
