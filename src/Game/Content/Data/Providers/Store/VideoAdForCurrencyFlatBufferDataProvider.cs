/*
 * Reads a rewarded video ad with its minimum and maximum duration, two adjacent slots of one type
 * that must not be swapped.
 */
namespace Vantor;

public sealed class VideoAdForCurrencyFlatBufferDataProvider()
    : FlatBufferDataProvider<VideoAdForCurrencyData>(row =>
        new()
        {
            id = row.Text(0, ad => ad.id),
            rewardId = row.Text(1, ad => ad.rewardId),
            minDuration = row.Long(2, ad => ad.minDuration),
            maxDuration = row.Long(3, ad => ad.maxDuration),
            dataName = row.Text(4, ad => ad.dataName),
        }
    );
