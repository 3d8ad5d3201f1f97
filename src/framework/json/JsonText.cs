using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Halcyra.Utils.Json;

/// <summary>How whole numbers come out of a text.</summary>
public enum WholeNumbers
{
    /// <summary>As int where they fit, else as long.</summary>
    Smallest,
    AlwaysLong,
}

/// <summary>
/// The one reader and writer of JSON. Objects are maps by name in their written order, arrays are lists, fractions are doubles. Plain
/// records are written with their public fields in declared order, and enumerations as numbers.
/// </summary>
public static partial class JsonText
{
    private const int MostDepth = 256;

    private static readonly JsonDocumentOptions Reading = new() { MaxDepth = MostDepth };
    private static readonly JsonWriterOptions Writing = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, MaxDepth = MostDepth };
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> FieldsByType = new();
    private static readonly ConcurrentDictionary<Type, (string Name, Func<object, object?> Get)[]> Getters = new();

    /// <exception cref="JsonException">The text is no JSON.</exception>
    public static object? Parse(string text, WholeNumbers numbers = WholeNumbers.Smallest)
    {
        using var document = JsonDocument.Parse(text.Contains(@"\ud", StringComparison.OrdinalIgnoreCase) ? WithWholeLetters(text) : text, Reading);
        return Read(document.RootElement, numbers);
    }

    public static bool TryParse(string? text, out object? value, WholeNumbers numbers = WholeNumbers.Smallest)
    {
        value = null;
        if (string.IsNullOrEmpty(text))
            return false;
        try
        {
            value = Parse(text, numbers);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    public static string Write(object? value)
    {
        using var memory = new MemoryStream();
        using (var writer = new Utf8JsonWriter(memory, Writing))
            Write(writer, value);
        return Encoding.UTF8.GetString(memory.GetBuffer(), 0, (int)memory.Length);
    }

    /// <summary>Half of a letter that is written in two halves is none, and keeps nobody from reading the rest.</summary>
    private static string WithWholeLetters(string text) => Escapes().Replace(text, static escape => escape.Groups["half"].Success ? @"\ufffd" : escape.Value);

    [GeneratedRegex(@"\\(?:u[dD][89abAB]..\\u[dD][c-fC-F]..|(?<half>u[dD][89a-fA-F]..)|.)")]
    private static partial Regex Escapes();

    private static object? Read(JsonElement element, WholeNumbers numbers)
    {
        switch (element.ValueKind)
        {
            case JsonValueKind.Object:
                var map = new Dictionary<string, object?>();
                foreach (var member in element.EnumerateObject())
                    map[member.Name] = Read(member.Value, numbers);
                return map;
            case JsonValueKind.Array:
                return element.EnumerateArray().Select(item => Read(item, numbers)).ToList();
            case JsonValueKind.String:
                return element.GetString();
            case JsonValueKind.Number:
                return ReadNumber(element, numbers);
            case JsonValueKind.True or JsonValueKind.False:
                return element.GetBoolean();
            default:
                return null;
        }
    }

    private static object ReadNumber(JsonElement element, WholeNumbers numbers)
    {
        if (numbers == WholeNumbers.Smallest && element.TryGetInt32(out var small))
            return small;
        // Without the cast, the two would meet as doubles.
        return element.TryGetInt64(out var large) ? (object)large : double.Parse(element.GetRawText(), CultureInfo.InvariantCulture);
    }

    private static void Write(Utf8JsonWriter writer, object? value)
    {
        switch (value)
        {
            case null or double.NaN or float.NaN:
                writer.WriteNullValue();
                break;
            case string text:
                writer.WriteStringValue(text);
                break;
            case char character:
                writer.WriteStringValue(character.ToString());
                break;
            case bool flag:
                writer.WriteBooleanValue(flag);
                break;
            case Enum:
                writer.WriteRawValue(((Enum)value).ToString("D"));
                break;
            case double or float when double.IsInfinity(Convert.ToDouble(value, CultureInfo.InvariantCulture)):
                writer.WriteRawValue(Convert.ToDouble(value, CultureInfo.InvariantCulture) > 0 ? "1e999" : "-1e999");
                break;
            case float or double or decimal or byte or sbyte or short or ushort or int or uint or long or ulong:
                writer.WriteRawValue(((IFormattable)value).ToString(null, CultureInfo.InvariantCulture));
                break;
            case IDictionary map:
                WriteMap(writer, map);
                break;
            case IEnumerable list:
                writer.WriteStartArray();
                foreach (var item in list)
                    Write(writer, item);
                writer.WriteEndArray();
                break;
            default:
                WriteRecord(writer, value);
                break;
        }
    }

    private static void WriteMap(Utf8JsonWriter writer, IDictionary map)
    {
        writer.WriteStartObject();
        foreach (System.Collections.DictionaryEntry entry in map)
        {
            writer.WritePropertyName(Convert.ToString(entry.Key, CultureInfo.InvariantCulture)!);
            Write(writer, entry.Value);
        }
        writer.WriteEndObject();
    }

    private static void WriteRecord(Utf8JsonWriter writer, object record)
    {
        writer.WriteStartObject();
        foreach (var (name, get) in GettersOf(record.GetType()))
        {
            writer.WritePropertyName(name);
            Write(writer, get(record));
        }
        writer.WriteEndObject();
    }

    /// <summary>Objects without a type of their own, as requests use them, have properties in place of fields.</summary>
    private static (string Name, Func<object, object?> Get)[] GettersOf(Type type) => Getters.GetOrAdd(type, static type => type.Name.StartsWith("<>", StringComparison.Ordinal)
        ? Array.ConvertAll(type.GetProperties(), static property => (property.Name, (Func<object, object?>)property.GetValue))
        : Array.ConvertAll(FieldsOf(type), static field => (field.Name, (Func<object, object?>)field.GetValue)));
}
