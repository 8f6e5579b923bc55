namespace Vantor;

public sealed class VideoAdMultiplierFlatBufferDataProvider()
    : FlatBufferDataProvider<VideoAdMultiplierData>(row =>
        new()
        {
            id = row.Text(0, ad => ad.id),
            duration = row.Long(1, ad => ad.duration),
            maxDuration = row.Long(2, ad => ad.maxDuration),
            modifierDatas = row.Tables(3, new ModifierFlatBufferDataProvider(), ad => ad.modifierDatas),
            dataName = row.Text(4, ad => ad.dataName),
        }
    );
