namespace Vantor;

/// <summary>Makes a record out of what a file holds of it, and writes it back.</summary>
public interface IDataProvider<S, in R, out W>
{
    S ReadData(R data);

    W WriteData(S data);
}
