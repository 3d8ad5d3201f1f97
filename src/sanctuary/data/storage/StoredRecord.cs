/*
 * Keeps one object as JSON text in the device's preferences and a copy of it in memory. Reads go
 * through the cache, while Change loads the text afresh, alters that object, saves it and only
 * then makes it the cached one.
 */
using System.Text.Json;
using Halcyra.Utils.Json;

/// <summary>A record that the device keeps as text under one key. What cannot be read counts as nothing.</summary>
internal sealed class StoredRecord<T>(IOwnPrefsService _playerPrefs, string key, string owner) where T : class, new()
{
    private T? _memoryCache;

    public T? GetFromStorage() => _memoryCache ??= LoadFromStorage();

    public void Change(Action<T> change)
    {
        // Works on a freshly read object, so if change throws, both the stored text and the cache
        // stay as they were.
        var record = LoadFromStorage() ?? new T();
        change(record);
        Store(record);
    }

    public void ClearAll()
    {
        _memoryCache = null;
        _playerPrefs.DeleteKey(key);
        _playerPrefs.Save();
    }

    private T? LoadFromStorage()
    {
        var text = _playerPrefs.GetString(key);
        if (text == "")
            return null;
        try
        {
            return JsonText.Read<T>(text);
        }
        catch (JsonException e)
        {
            HOKU.Error($"{owner}.LoadFromStorage.", HOKU.Topic.ANIMAL_SANCTUARY, e);
            return null;
        }
    }

    private void Store(T record)
    {
        _playerPrefs.SetString(key, JsonText.Write(record));
        _playerPrefs.Save();
        _memoryCache = record;
    }
}
