using Tessaro.Engine;

namespace Vantor;

internal abstract class ContentFileSection<T>(int slot, FlatBufferDataProvider<T> provider) : ContentFileSection(slot)
    where T : class, IStaticData
{
    protected FlatBufferDataProvider<T> Provider => provider;

    // An abstract class stands for all its kinds. Any other has rows of its own, and so have the classes derived from it.
    public override bool Takes(IStaticData record) => typeof(T).IsAbstract ? record is T : record.GetType() == typeof(T);

    /// <summary>A record that refuses its values is left out, and its neighbours load.</summary>
    protected FiledRecord[] ReadRow(ContentTable row)
    {
        try
        {
            var record = provider.ReadData(row);
            if (record.id.Length > 0)
                return [new FiledRecord<T>(record)];

            Log.Error($"A {typeof(T).Name} has no id and is left out");
        }
        catch (UnknownRowException unknown)
        {
            Log.Warning(unknown.Message);
        }
        catch (Exception refused) when (refused is not ContentFileException)
        {
            Log.Error($"{typeof(T).Name} {row.Id} is left out: {refused.Message}");
        }

        return [];
    }
}
