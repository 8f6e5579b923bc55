/*
 * Reads a video ad multiplier whose modifiers are nested in slot 3 and read by their own provider.
 */
namespace Vantor;

public sealed class VideoAdMultiplierFlatBufferDataProvider()
    : FlatBufferDataProvider<VideoAdMultiplierData>(row =>
        new(
            row.Text(0, ad => ad.id),
            row.Text(4, ad => ad.dataName),
            row.Long(1, ad => ad.duration),
            row.Long(2, ad => ad.maxDuration),
            row.Tables(3, new ModifierFlatBufferDataProvider(), ad => ad.modifierDatas)
        )
    );
