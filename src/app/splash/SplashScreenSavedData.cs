using System.Globalization;
using System.Text.Json.Serialization;

/// <summary>The theme that the last run left for the next start.</summary>
public sealed class SplashScreenSavedData : ISplashScreenConfig
{
    [JsonPropertyName("featureEnabled")]
    public bool FeatureEnabled { get; set; }

    [JsonPropertyName("imageToggle")]
    public bool ImageToggle { get; set; }

    [JsonPropertyName("id")]
    public string Id { get; set; } = "";

    [JsonPropertyName("imageStartDate")]
    public string ImageStartDate { get; set; } = "";

    [JsonPropertyName("imageExpirationDate")]
    public string ImageExpirationDate { get; set; } = "";

    [JsonIgnore]
    public DateTime StartTime => Parse(ImageStartDate, DateTime.MaxValue);

    [JsonIgnore]
    public DateTime EndTime => Parse(ImageExpirationDate, DateTime.MinValue);

    [JsonIgnore]
    public int MinLevelRequirement => 0;

    [JsonIgnore]
    public int Priority => -1;

    public ISplashScreenConfig Clone() => (ISplashScreenConfig)MemberwiseClone();

    public void Take(ISplashScreenConfig config, bool isFeatureEnabled)
    {
        FeatureEnabled = isFeatureEnabled;
        ImageToggle = config.ImageToggle;
        Id = config.Id;
        ImageStartDate = config.StartTime.ToString(CultureInfo.CurrentCulture);
        ImageExpirationDate = config.EndTime.ToString(CultureInfo.CurrentCulture);
    }

    private static DateTime Parse(string text, DateTime otherwise) =>
        DateTime.TryParse(text, CultureInfo.CurrentCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)
            ? time : otherwise;
}
