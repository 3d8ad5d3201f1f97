/*
 * Lets event keys turn numbers, flags and text into the form their record needs, through an
 * interface that EventKey calls. The class takes most conversions from its base and adds two of
 * its own.
 */
using System.Globalization;
using Halcyra.Analytics.AnalyticsMapping;

/// <summary>The forms into which events bring their values.</summary>
public interface IAnalyticMappingConversions
{
    string IntToString(int value);

    string LongToString(long value);

    string BoolToStringTrueFalse(bool value);

    int BoolToInt10(bool value);

    string FloatToStringFullPrecision(float value);

    string DoubleToString(double value);

    long IntToLong(int value);

    float IntToFloat(int value);

    double IntToDouble(int value);

    double LongToDouble(long value);

    double FloatToDouble(float value);

    string FloatToString(float value);

    string BoolToStringYesNo(bool value);

    string BoolToString10(bool value);

    string StringToUpper(string value);

    string StringToLower(string value);

    string StringToTitleCase(string value);
}

public sealed class AnalyticMappingConversions : BasicAnalyticMappingConversions, IAnalyticMappingConversions
{
    /// <summary>
    /// Fixed, so that the machine's language doesn't change the casing.
    /// </summary>
    private static readonly TextInfo USEnglishTextInfo = CultureInfo.GetCultureInfo("en-US").TextInfo;

    /// <summary>
    /// Nine digits are enough to read the same float back: 0.1f gives 0.100000001, with the current
    /// culture's decimal sign.
    /// </summary>
    public string FloatToStringFullPrecision(float value) => value.ToString("G9", CultureInfo.CurrentCulture);

    public string StringToTitleCase(string value) => USEnglishTextInfo.ToTitleCase(value);
}
