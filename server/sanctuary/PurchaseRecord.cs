using System.Text.Json.Nodes;

namespace Server;

/// <summary>Reads the player's purchases at the store from the document in which the game keeps them.</summary>
internal static class PurchaseRecord
{
    private static readonly string[] PaidStates = ["Purchased", "PurchasedFromSyncData", "ReadyToAward", "Awarded", "AlreadyAwarded"];

    /// <summary>The ids of all that were paid.</summary>
    public static IEnumerable<string> Paid(JsonObject document, string product) => (Open(document["transactions2"]) as JsonObject ?? [])
        .Where(purchase => Open(purchase.Value) is JsonObject record && (string?)Open(record["productId"]) == product
            && PaidStates.Contains((string?)Open(record["statusString"])))
        .Select(static purchase => purchase.Key);

    /// <summary>Takes a value out of its envelope.</summary>
    private static JsonNode? Open(JsonNode? value) => value is JsonObject envelope && envelope["_v_"] is JsonObject content ? content["data"] : value;
}
