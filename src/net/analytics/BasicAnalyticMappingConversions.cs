/*
 * Converts single values between simple types, without state. Numbers and letter case follow the
 * device's current culture, so 1.5 becomes "1,5" under a German one, while the texts for booleans
 * are fixed.
 */
using System.Globalization;

namespace Halcyra.Analytics.AnalyticsMapping;

/// <summary>Conversions that an event mapping can name.</summary>
public class BasicAnalyticMappingConversions
{
    public string IntToString(int value) => value.ToString(CultureInfo.CurrentCulture);

    public string LongToString(long value) => value.ToString(CultureInfo.CurrentCulture);

    public string FloatToString(float value) => value.ToString(CultureInfo.CurrentCulture);

    public string DoubleToString(double value) => value.ToString(CultureInfo.CurrentCulture);

    public string BoolToStringTrueFalse(bool value) => value ? "true" : "false";

    public int BoolToInt10(bool value) => value ? 1 : 0;

    public long IntToLong(int value) => value;

    /// <summary>
    /// A float holds whole numbers exactly up to 16777216; 16777217 comes out as 16777216.
    /// </summary>
    public float IntToFloat(int value) => value;

    public double IntToDouble(int value) => value;

    /// <summary>
    /// Beyond 2^53 neighbouring values can merge.
    /// </summary>
    public double LongToDouble(long value) => value;

    public double FloatToDouble(float value) => value;

    public string BoolToStringYesNo(bool value) => value ? "Yes" : "No";

    public string BoolToString10(bool value) => value ? "1" : "0";

    /// <summary>
    /// The culture matters here too: Turkish turns "i" into "İ".
    /// </summary>
    public string StringToUpper(string value) => value.ToUpper(CultureInfo.CurrentCulture);

    public string StringToLower(string value) => value.ToLower(CultureInfo.CurrentCulture);
}
