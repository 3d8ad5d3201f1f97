using System.Globalization;
using System.Text.Json;
using Halcyra.Utils.Json;

namespace Brontal.RemoteConfig;

/// <summary>The answers of the configuration service by type, kept for the next start. Below them lie those that came with the program.</summary>
public sealed class DynamicRemoteConfigStorage
{
    private const string CacheFile = "dynamic_remote_config_cache.json";
    private const string Tag = "MIRANDEL-REMOTECONFIG DynamicRemoteConfigStorage";

    private readonly MountPoint files;
    private readonly IBackgroundWork work;
    private readonly Dictionary<string, Entry> entries = [];

    public DynamicRemoteConfigStorage(string? apiKey, IMountPointService mountPoints, IBackgroundWork work)
    {
        this.work = work;
        files = mountPoints.GetMountPointForLocalPersistentStorage(RemoteConfigPackage.MountPointIdentifier);
        Add(Resources.Find<string>($"data/BrontalConfig/{apiKey}/default-config.json"));
        try
        {
            if (files.Exists(CacheFile))
                Add(files.ReadAllText(CacheFile));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ZBLogger.LogError($"Failed to read text file: {exception}", Tag);
        }
    }

    /// <summary>None for a type that nobody has ever told of.</summary>
    public IReadOnlyList<ConfigProperty>? GetConfigType(string configType) => entries.GetValueOrDefault(configType)?.properties;

    public bool IsExpired(string configType, int cacheMinutes) =>
        !entries.TryGetValue(configType, out var entry) || (DateTime.UtcNow - entry.Time).TotalMinutes > cacheMinutes;

    public void StoreConfigTypes(IEnumerable<IGrouping<string, ConfigProperty>> types)
    {
        foreach (var type in types)
            entries[type.Key] = new Entry { properties = [.. type], timestamp = DateTime.UtcNow.ToString("O", CultureInfo.InvariantCulture) };
        var text = JsonText.Write(entries.ToDictionary(static type => type.Key, static type => type.Value.WithoutSecrets()));
        work.ScheduleBackgroundWork(null, _ => Persist(text));
    }

    private void Persist(string text)
    {
        try
        {
            files.WriteAllText(CacheFile, text);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ZBLogger.LogError($"Failed to persist: {exception}", Tag);
        }
    }

    private void Add(string? text)
    {
        if (text == null)
            return;
        try
        {
            foreach (var (type, entry) in JsonText.Read<Dictionary<string, Entry>>(text) ?? [])
                if (entry.Time != default)
                    entries[type] = entry;
        }
        catch (JsonException)
        {
            ZBLogger.LogError("Could not parse stored cache entries.", Tag);
        }
    }

    private sealed class Entry
    {
        public List<ConfigProperty> properties = [];
        public string timestamp = "";

        /// <summary>No key lies in a file. What is left out is asked for again at the next start.</summary>
        public Entry WithoutSecrets() => !properties.Exists(static property => property.IsSecret) ? this : new Entry
        {
            properties = properties.FindAll(static property => !property.IsSecret), timestamp = DateTime.UnixEpoch.ToString("O", CultureInfo.InvariantCulture),
        };

        public DateTime Time => DateTime.TryParse(timestamp, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var time) ? time.ToUniversalTime() : default;
    }
}
