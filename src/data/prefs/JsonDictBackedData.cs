using Halcyra.Utils.Json;

/// <summary>A small record that is nothing but values by name.</summary>
public class JsonDictBackedData
{
    protected Dictionary<string, object?> dict = [];

    public string Serialize() => JsonText.Write(dict);

    /// <summary>A text that is no object makes the record empty.</summary>
    public void Deserialize(string serialized) =>
        dict = JsonText.TryParse(serialized, out var value) && value is Dictionary<string, object?> members ? members : [];

    public static T Deserialize<T>(string serialized) where T : JsonDictBackedData, new()
    {
        var record = new T();
        record.Deserialize(serialized);
        return record;
    }

    public Dictionary<string, object?> ToDictionary() => new(dict);

    public T? Get<T>(string key) => dict.TryGetValue(key, out var value) ? (T?)value : default;

    /// <summary>Nothing and an empty text take the key away.</summary>
    public void Set(string key, object? value)
    {
        if (value is null or "")
            dict.Remove(key);
        else
            dict[key] = value;
    }

    /// <summary>Fills gaps from another record, or takes over all that it has.</summary>
    public void MergeValuesFromOtherData(JsonDictBackedData? other, bool overwriteNonEmptyValues)
    {
        foreach (var (key, value) in other?.dict ?? [])
        {
            var replaces = overwriteNonEmptyValues && !other!.IsValueEmpty(value);
            if (replaces || !dict.TryGetValue(key, out var present) || IsValueEmpty(present))
                dict[key] = value;
        }
    }

    public virtual bool IsNonNullStringValueEmpty(string value) => value.Length == 0;

    public virtual bool IsValueEmpty(object? value) => value switch
    {
        null => true,
        string text => IsNonNullStringValueEmpty(text),
        double number => number == 0,
        float number => number == 0,
        int number => number == 0,
        long number => number == 0,
        _ => false,
    };
}
