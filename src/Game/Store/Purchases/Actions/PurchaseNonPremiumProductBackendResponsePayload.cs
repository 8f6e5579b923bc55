using System.Text.Json;

namespace Vantor;

/// <summary>The server's answer to the purchase of a reward that only the server can work out.</summary>
public sealed record PurchaseNonPremiumProductBackendResponsePayload(RewardResult[] rewards, bool isGacha)
{
    public static PurchaseNonPremiumProductBackendResponsePayload Read(JsonElement answer, bool isGacha) =>
        new([.. answer.GetProperty(nameof(rewards)).EnumerateArray().Select(ReadResult)], isGacha);

    private static RewardResult ReadResult(JsonElement result) =>
        new(result.GetProperty("currencyId").GetString()!, result.GetProperty("amount").GetDouble());
}
