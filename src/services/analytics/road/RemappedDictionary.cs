using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>Makes records of other records, with other names for the values.</summary>
public static partial class RemappedDictionary
{
    /// <summary>Only what the maps name is carried over; a later map wins.</summary>
    public static IDictionary<string, object?> Remap(IDictionary<string, object?> source, IEnumerable<KeyMap> keyMaps)
    {
        var result = new OrderedDictionary<string, object?>();
        foreach (var map in keyMaps)
            if (map.TryMap(source, out var mapped))
                result[mapped.Key] = mapped.Value;
        return result;
    }

    /// <summary>One value's way. A source with {names} is a text into which values are put.</summary>
    public partial class KeyMap
    {
        public string from = "";
        public string to = "";
        public string converter = "";

        public KeyMap()
        {
        }

        public KeyMap(string from, string to, ConverterType converterType = ConverterType.None) =>
            (this.from, this.to, converter) = (from, to, converterType.ToString());

        public enum ConverterType
        {
            None = 0,
            Integer = 1,
            String = 2,
            StringToLower = 3,
            StringToUpper = 4,
            DateTime = 5,
        }

        /// <summary>A name that nobody knows converts nothing.</summary>
        public ConverterType converterType => Enum.TryParse<ConverterType>(converter, out var type) ? type : ConverterType.None;

        public bool TryMap(IDictionary<string, object?> source, out KeyValuePair<string, object?> mapped)
        {
            var value = TemplatePart().IsMatch(from)
                ? TemplatePart().Replace(from, part => part.Groups[1].Value is { Length: > 0 } name
                    ? source.TryGetValue(name, out var found) && found != null ? $"{found}" : "(null)"
                    : "")
                : source.TryGetValue(from, out var plain) ? Convert(plain) : null;
            mapped = new(to, value);
            return value != null;
        }

        /// <summary>What cannot be converted stays as it is.</summary>
        public object? Convert(object? value)
        {
            try
            {
                return value == null ? null : converterType switch
                {
                    ConverterType.Integer => ToInteger(value),
                    ConverterType.String => value.ToString(),
                    ConverterType.StringToLower => value.ToString()?.ToLower(CultureInfo.CurrentCulture),
                    ConverterType.StringToUpper => value.ToString()?.ToUpper(CultureInfo.CurrentCulture),
                    ConverterType.DateTime => (value as DateTime? ?? System.DateTime.Parse($"{value}", CultureInfo.CurrentCulture))
                        .ToString("O", CultureInfo.InvariantCulture),
                    _ => value,
                };
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
                return value;
            }
        }

        private static int ToInteger(object value)
        {
            try
            {
                return System.Convert.ToInt32(value, CultureInfo.CurrentCulture);
            }
            catch (FormatException) when (float.TryParse($"{value}", CultureInfo.CurrentCulture, out var fraction))
            {
                return System.Convert.ToInt32(fraction);
            }
        }

        [GeneratedRegex("{(.*?)}")]
        private static partial Regex TemplatePart();
    }
}
