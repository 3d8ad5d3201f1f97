/// <summary>The switches of a feature, island by island.</summary>
public static class IIslandFeatureConfigDbExtensions
{
    /// <summary>
    /// Without a row the feature is off. With enabled false, enableForBenefit true and an active
    /// benefit it is on, unless the current level is from the end of the world; with no Lorvane the
    /// comparison with null passes, and it stays on.
    /// </summary>
    public static bool IsIslandFeatureEnabled(this IIslandFeatureConfigDb db, int trackId, int islandId, bool benefitIsActive) =>
        db.TryGetConfig(trackId, islandId, out var config)
        && (config!.enabled || benefitIsActive && config.enableForBenefit && Lorvane.Inst.OrNull()?.IsCurrentLevelFromEndOfWorld(false) != true);

    public static bool TryGetConfig(this IIslandFeatureConfigDb db, int trackId, int islandId, out IslandFeatureConfig? config)
    {
        // Rows may be null and are skipped; the first match wins.
        config = Array.Find(db.Configs, row => row != null && row.islandId == islandId && row.trackId == trackId);
        return config != null;
    }

    /// <summary>Answers whether something changed.</summary>
    public static bool TrySetIslandFeatureEnabled(this IIslandFeatureConfigDb db, bool enabled, int trackId, int islandId)
    {
        if (!db.TryGetConfig(trackId, islandId, out var config))
        {
            if (enabled)
                db.AddNewConfig(trackId, islandId, true);
            // A missing row counts as off: switching on adds one and is a change, switching off is
            // none.
            return enabled;
        }
        if (config!.enabled == enabled)
            return false;
        config.enabled = enabled;
        // A row with enableForBenefit is kept even when disabled, because IsIslandFeatureEnabled
        // still needs it.
        if (!enabled && !config.enableForBenefit && db.PreferStripDisabledConfigs)
            db.RemoveConfig(config);
        return true;
    }

    public static IslandFeatureConfig AddNewConfig(this IIslandFeatureConfigDb db, int trackId, int islandId, bool enabled)
    {
        // Keeps each pair unique, as TryGetConfig would never reach a second row.
        if (db.TryGetConfig(trackId, islandId, out _))
            throw new InvalidOperationException($"{db} already contained config for track {trackId} island {islandId}");
        var added = new IslandFeatureConfig { trackId = trackId, islandId = islandId, enabled = enabled };
        // Assigns a new array, so whoever holds the old one does not see the new row.
        db.Configs = [.. db.Configs, added];
        return added;
    }

    public static bool RemoveConfig(this IIslandFeatureConfigDb db, IslandFeatureConfig cfg)
    {
        var left = Array.FindAll(db.Configs, row => row != cfg);
        // Equal length means that nothing was taken out, so Configs is not assigned.
        if (left.Length == db.Configs.Length)
            return false;
        db.Configs = left;
        return true;
    }
}
