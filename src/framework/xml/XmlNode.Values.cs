/*
 * Turns a node's text into typed values in two layers: the GetValueAs methods parse Value itself,
 * and the GetAttributeAs methods look up an attribute by name and pass the work to them. A default
 * answers for a missing attribute, while malformed text still throws, except where an Int32
 * default is given.
 */
using System.Globalization;

namespace Vexo.Utils.Xml;

public partial class XmlNode
{
    /// <summary>
    /// The quotes make T and Z plain letters to the parser, so Z itself conveys no time zone and
    /// the parsing styles have to supply UTC.
    /// </summary>
    private const string DateFormat = "yyyy-MM-dd'T'HH:mm:ss'Z'";

    public bool GetValueAsBool()
    {
        // The words are tried first, in any casing, then whole numbers: "0" gives false and "-2"
        // gives true. A number beyond the Int32 range fails like any other text.
        if (bool.TryParse(Value, out var answer))
            return answer;
        return int.TryParse(Value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number != 0
            : throw new FormatException("Boolean conversion expecting true/false or Int32 value");
    }

    public int GetValueAsInt32() => int.Parse(Value, CultureInfo.InvariantCulture);

    /// <summary>The default stands for what is no number, not for one that is too large.</summary>
    public int GetValueAsInt32(int defaultValue)
    {
        try
        {
            return GetValueAsInt32();
        }
        catch (FormatException)
        {
            return defaultValue;
        }
    }

    public ulong GetValueAsUInt64() => ulong.Parse(Value, CultureInfo.InvariantCulture);

    public Version GetValueAsVersion() => Version.Parse(Value);

    /// <summary>
    /// The final argument ignores casing. Enum.Parse also takes numeric text, even for a number
    /// that has no named member.
    /// </summary>
    public object GetValueAsEnum(Type enumType) => Enum.Parse(Validation.CheckEnumType(enumType, nameof(enumType)), Value, true);

    public T GetValueAsEnum<T>() => (T)GetValueAsEnum(typeof(T));

    /// <summary>In UTC.</summary>
    public DateTime GetValueAsDateTime() => DateTime.ParseExact(Value, DateFormat, CultureInfo.InvariantCulture,
        DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);

    public string? GetAttributeAsString(string attrName) => GetAttribute(attrName)?.Value;

    public string GetAttributeAsString(string attrName, string defaultValue) => GetAttributeAsString(attrName) ?? defaultValue;

    public bool GetAttributeAsBool(string attrName, bool defaultValue) => GetAttribute(attrName)?.GetValueAsBool() ?? defaultValue;

    /// <summary>
    /// With a default of 5, a missing attribute and "abc" both give 5, but "99999999999" throws an
    /// OverflowException.
    /// </summary>
    public int GetAttributeAsInt32(string attrName, int defaultValue) => GetAttribute(attrName)?.GetValueAsInt32(defaultValue) ?? defaultValue;

    public ulong GetAttributeAsUInt64(string attrName, ulong defaultValue) => GetAttribute(attrName)?.GetValueAsUInt64() ?? defaultValue;

    public Version? GetAttributeAsVersion(string attrName, Version? defaultValue) => GetAttribute(attrName)?.GetValueAsVersion() ?? defaultValue;

    public T GetAttributeAsEnum<T>(string attrName, T defaultValue) =>
        GetAttribute(attrName) is { } attribute ? attribute.GetValueAsEnum<T>() : defaultValue;

    public DateTime GetAttributeAsDateTime(string attrName, DateTime defaultValue) => GetAttribute(attrName)?.GetValueAsDateTime() ?? defaultValue;
}
