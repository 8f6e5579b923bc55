/*
 * Maps a business's season entry to slots 0 to 3, linking business, balance and breakpoint
 * sequence by id and embedding its modifiers as nested tables.
 */
namespace Vantor;

public sealed class BusinessSeasonFlatBufferDataProvider()
    : FlatBufferDataProvider<BusinessSeasonData>(row =>
        new()
        {
            businessId = row.Text(0, scheme => scheme.businessId),
            businessBalanceId = row.Text(1, scheme => scheme.businessBalanceId),
            breakpointSequenceId = row.Text(2, scheme => scheme.breakpointSequenceId),
            modifierDatas = row.Tables(3, new ModifierFlatBufferDataProvider(), scheme => scheme.modifierDatas),
        }
    );
