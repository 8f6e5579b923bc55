/*
 * Builds a scheme record by pairing FlatBuffer slot numbers with the properties they fill. Slots 5
 * to 7 are not read, which is why assetName follows dataName at slot 8.
 */
namespace Vantor;

public sealed class VantorSchemeFlatBufferDataProvider()
    : FlatBufferDataProvider<VantorSchemeData>(row =>
        new()
        {
            id = row.Text(0, scheme => scheme.id),
            associatedCharacterIds = row.Texts(1, scheme => scheme.associatedCharacterIds),
            associatedCurrencyIds = row.Texts(2, scheme => scheme.associatedCurrencyIds),
            isContentSpecific = row.Bool(3, scheme => scheme.isContentSpecific),
            dataName = row.Text(4, scheme => scheme.dataName),
            assetName = row.Text(8, scheme => scheme.assetName),
        }
    );
