public static class UnloadHelper
{
    /// <summary>Lets go of what a packaged asset holds in memory; it comes back when it is needed.</summary>
    public static void Unload(EngineObject? asset)
    {
        // Pictures share their sheets, and small data is left to the collector.
        if (asset.Exists() && asset is AudioClip clip)
            clip.Unload();
    }
}
