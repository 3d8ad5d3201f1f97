/// <summary>What the tables, the store and the reports call the boosters.</summary>
public partial class PowerUp
{
    private static readonly Dictionary<PowerUpType, string> productIDLookUp =
        Enum.GetValues<PowerUpType>().Where(static type => type != PowerUpType.None).ToDictionary(static type => type, static type => $"{type}".ToLowerInvariant());

    private static readonly Dictionary<string, PowerUpType> typeLookUp = productIDLookUp.ToDictionary(static pair => pair.Value, static pair => pair.Key);

    /// <summary>The place in every table of boosters: the number of the booster's bit.</summary>
    public static int GetPowerUpIndex(PowerUpType type)
    {
        if (productIDLookUp.ContainsKey(type))
            return System.Numerics.BitOperations.TrailingZeroCount((int)type);
        HOKU.Error("Unknown Power Up", HOKU.Topic.NONE);
        return -1;
    }

    public static string? GetProductID(PowerUpType type)
    {
        if (productIDLookUp.TryGetValue(type, out var id))
            return id;
        HOKU.Error($"No IAP product ID found for: {type}", HOKU.Topic.NONE);
        return null;
    }

    /// <summary>With or without the store's prefix.</summary>
    public static PowerUpType GetTypeFromProductId(string productId) =>
        typeLookUp.GetValueOrDefault(productId.Replace(LorvaneVexoApp.GetBoostPrefixId(), ""));

    public static string GetBoosterTypeString(PowerUpType type) =>
        type == PowerUpType.ASongOfIceAndFire ? "songoficeandfire" : productIDLookUp.GetValueOrDefault(type, "");
}
