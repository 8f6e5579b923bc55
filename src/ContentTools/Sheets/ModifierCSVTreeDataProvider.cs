using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>A modifier's cell holds only its target's number; the sheet says whether that is a scheme or a currency.</summary>
public sealed class ModifierCSVTreeDataProvider : CSVTreeDataProvider<ModifierData>
{
    public static IReadOnlyList<Column> ColumnsFor(string modifiableType) =>
        [
            Column.Bool("affectAll"),
            Column.IdOrEmpty("modifiableId", modifiableType),
            Column.Text("modifierCategory"),
            Column.EnumOf<ModifierType>("modifierType"),
            Column.Doubles("amounts"),
        ];

    public override ModifierData ReadData(CSVTreeDataBranch csvTree) =>
        throw new NotImplementedException(
            "no implicit modifier type use ModifierData.ReadData(CSVTreeDataBranch csvTree, string modifiableType) instead"
        );

    public ModifierData ReadData(CSVTreeDataBranch csvTree, string modifiableType)
    {
        var affectAll = !csvTree.IsNull("affectAll") && csvTree.GetBool("affectAll");
        var modifiableId = csvTree.IsNull("modifiableId") ? "" : csvTree.GetId("modifiableId", modifiableType);
        if (!affectAll && modifiableId.Length == 0)
            throw new CSVTreeImportException(
                "ModifierData not passable. If effect all is false, then the Modifier requires a modifiableId",
                LogLevel.Error
            );

        return new ModifierData(
            affectAll,
            modifiableId,
            csvTree.GetId("modifierCategory", "").Trim(),
            csvTree.GetEnum<ModifierType>("modifierType"),
            csvTree.GetDoubleArray("amounts")
        );
    }
}
