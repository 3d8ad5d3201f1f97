using Halcyra.Utils.Json;

/// <summary>
/// Turns records into text and back. Only what differs from a new record is written, so a constructor's defaults are part of the format.
/// </summary>
public sealed partial class GamePrefsJsonConverter(GamePrefsDefaultInstanceCache _gamePrefsDefaultInstanceCache)
{
    private const string versionKey = "<>ver";
    private const string TypeKey = "<>type";
    private const string DataKey = "<>data";

    /// <summary>Of a file that names none.</summary>
    public static Version legacyVersion { get; } = new(0, 0, 0, 0);

    /// <summary>Of a file that holds no object.</summary>
    public static Version unspecifiedVersion { get; } = new(0, 0, 0, 1000000000);

    public static Version futureOrErrorVersion { get; } = new(0, 0, 0, 1000000001);

    public static Version currentVersion => LorvaneVexoApp.GetAppVerion();

    /// <summary>The record of a file's text, or null. The text itself is never logged, for it holds tokens.</summary>
    public object? JsonToObject(string saveKey, Type? type, string? json, out Version? version)
    {
        version = null;
        if (string.IsNullOrEmpty(json))
            return null;
        if (!JsonText.TryParse(json, out var data))
        {
            HOKU.Error("failed to deserialize saveKey as json", HOKU.Topic.LOCALDATA, saveKey);
            return null;
        }
        object? record = null;
        if (DataToObject(data, ref record, type, ref version))
            return record;
        HOKU.Error("object of type for saveKey was not in json, or failed to convert to data", HOKU.Topic.LOCALDATA, type?.Name, saveKey);
        return null;
    }

    public static Version GetVersionFromData(object? data)
    {
        if (data is not Dictionary<string, object?> members)
            return unspecifiedVersion;
        if (!members.TryGetValue(versionKey, out var written))
            return legacyVersion;
        var text = written?.ToString();
        if (Version.TryParse(text, out var version))
            return version;
        return int.TryParse(text, out var number) && number >= 0 ? new Version(0, 0, 0, number) : futureOrErrorVersion;
    }

    /// <summary>Whether a class may stand in a file at all.</summary>
    private static bool IsStorableType(Type type)
    {
        if (type == typeof(string) || type.IsPrimitive || type.IsEnum || type.IsAssignableTo(typeof(IStorable)))
            return true;
        if (type.IsArray)
            return type.GetArrayRank() == 1 && IsStorableType(type.GetElementType()!);
        return IsTextDictionary(type) && IsStorableType(type.GetGenericArguments()[1]);
    }

    private static bool IsTextDictionary(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>) && type.GetGenericArguments()[0] == typeof(string);
}
