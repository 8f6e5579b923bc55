/*
 * Holds a currency's amount and moves it to and from the key-value save. Load must come before
 * Save, because Save uses the key that Load built and not its own id.
 */
namespace Vantor;

public class CurrencySavedData : ICurrencySavedData
{
    public const string AMOUNT = "amount";

    private string amountKey = "";

    public CurrencySavedData() { }

    public CurrencySavedData(double amount) => this.amount = amount;

    public double amount { get; private set; }

    public virtual GameStateChange statesToDeleteSavedDataOn => GameStateChange.None;

    public bool markedForDeletion { get; private set; }

    public virtual void Load(string id, IKeyValueGameSave gameSave)
    {
        amountKey = SavedDataUtilities.GetKey(id, AMOUNT);
        amount = Amounts.Finite(gameSave.GetDouble(amountKey, 0)); // the largest amount, shortened on its way, is none any more
    }

    public virtual void Save(string id, IKeyValueGameSave gameSave)
    {
        // A marked amount has its key removed instead of being written; clearing the mark lets the
        // next Save store the amount again.
        if (markedForDeletion)
            gameSave.RemoveDoubleKey(amountKey);
        else
            gameSave.SetDouble(amountKey, amount);
        markedForDeletion = false;
    }

    public void MarkForDeletion() => markedForDeletion = true;

    public virtual void SetAmount(double amount) => this.amount = amount;
}
