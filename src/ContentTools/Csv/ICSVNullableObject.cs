namespace Vantor.ContentTools;

public interface ICSVNullableObject
{
    /// <summary>Nothing is written in the cell, or in any cell below the branch.</summary>
    bool IsNull();
}
