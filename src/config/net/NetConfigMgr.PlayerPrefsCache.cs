/*
 * Stores the last answer as JSON text in the player preferences, next to a comma-separated list of
 * class names. The public methods call Load first, which reads both entries once and then works
 * from memory. Saving and marking change the copy in memory and write it through to the
 * preferences. A configuration has to be loaded or saved before classes can be marked.
 */
using Halcyra.Utils.Json;

namespace Jorn.V1_1.Networking;

public sealed partial class NetConfigMgr
{
    /// <summary>Keeps the last answer, and the classes that were ever configured with one.</summary>
    public interface ICache
    {
        bool TryGetConfig(out Dictionary<string, object?>? config);

        void SaveConfig(Dictionary<string, object?>? config);

        bool IsClassCached(Type type);

        void MarkClassAsCached(Type type);

        void MarkClassesAsCached(IEnumerable<Type> types);

        event Action<Dictionary<string, object?>?> CachedValuesLoaded;
    }

    public sealed class PlayerPrefsCache(IPlayerPrefsService playerPrefs) : ICache
    {
        private Dictionary<string, object?>? config;
        private List<string> classList = [];

        public event Action<Dictionary<string, object?>?>? CachedValuesLoaded;

        public bool AlreadyLoaded { get; private set; }

        public bool TryGetConfig(out Dictionary<string, object?>? config)
        {
            Load();
            config = this.config;
            return config != null;
        }

        public void SaveConfig(Dictionary<string, object?>? config)
        {
            // Loading has to come first: a later first Load would put the stored configuration
            // over the new one.
            Load();
            // Null is kept as an empty object, so TryGetConfig returns true afterwards. If writing
            // fails, the new configuration still holds in memory.
            this.config = config ?? [];
            try
            {
                playerPrefs.SetString(CACHED_CONFIGURATION_KEY, JsonText.Write(this.config));
            }
            catch (Exception exception)
            {
                Log.Exception(new IOException("Couldn't save configuration", exception));
            }
        }

        public bool IsClassCached(Type type)
        {
            Load();
            // The short name is compared, so classes of the same name in different namespaces
            // count as one.
            return classList.Contains(type.Name);
        }

        public void MarkClassAsCached(Type type) => Mark([type], "a class");

        public void MarkClassesAsCached(IEnumerable<Type> types) => Mark(types, "classes");

        private void Mark(IEnumerable<Type> types, string what)
        {
            Load();
            if (config == null)
                throw new InvalidOperationException($"Trying to cache {what} when there is no configuration loaded.");
            // Union drops duplicates: "A,B" marked with B and C is stored as "A,B,C".
            classList = [.. classList.Union(types.Select(static type => type.Name))];
            playerPrefs.SetString(CACHED_CLASSLIST_KEY, string.Join(',', classList));
        }

        private void Load()
        {
            if (AlreadyLoaded)
                return;
            // Set before the event below, so a handler that calls back into the cache does not
            // start a second load.
            AlreadyLoaded = true;
            if (playerPrefs.GetString(CACHED_CONFIGURATION_KEY) is { Length: > 0 } text)
                Read(text);
            // Without a readable configuration the stored names are ignored, so no class counts as
            // cached.
            if (config != null && playerPrefs.GetString(CACHED_CLASSLIST_KEY) is { Length: > 0 } names)
                classList = [.. names.Split(',')];
            try
            {
                // Raised even when nothing was stored, then with null. A handler that throws does
                // not make the caller's request fail.
                CachedValuesLoaded?.Invoke(config);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }

        private void Read(string text)
        {
            try
            {
                // Valid JSON that is not an object gives null, the same as no stored
                // configuration.
                config = JsonText.Parse(text) as Dictionary<string, object?>;
            }
            catch (System.Text.Json.JsonException exception)
            {
                Log.Exception(new InvalidDataException("Could not deserialize cached config:", exception));
            }
        }
    }
}
