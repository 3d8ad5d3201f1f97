[NotBuilt]
public static partial class IIslandFeatureConfigDbExtensions
{
    /// <summary>
    /// The answer is false for every input; benefitIsActive does not change it.
    /// </summary>
    public static bool IsIslandFeatureEnabled(this IIslandFeatureConfigDb db, int trackId, int islandId, bool benefitIsActive) => false;

    /// <summary>
    /// False always comes with a null config, so callers must test the answer before they read it.
    /// </summary>
    public static bool TryGetConfig(this IIslandFeatureConfigDb db, int trackId, int islandId, out IslandFeatureConfig? config)
    {
        config = null;
        return false;
    }

    public static void TrySetIslandFeatureEnabled(this IIslandFeatureConfigDb db, bool enabled, int trackId, int islandId)
    {
    }
}
