/// <summary>A theme as designers write it. Its texts are read again whenever the live configuration has changed them.</summary>
[Serializable]
public class SplashScreenConfig : ISplashScreenConfig
{
    public string id = "";
    public bool imageToggle;

    /// <summary>Empty for a theme without a beginning.</summary>
    public string startDatePST = "";

    /// <summary>Empty for a theme without an end.</summary>
    public string endDatePST = "";
    public int minLevelRequirement;
    public int priority;

    private (string Start, string End) parsedTexts = ("?", "?");
    private (DateTime Start, DateTime End) window;

    public string Id => id;

    public bool ImageToggle => imageToggle;

    public DateTime StartTime => Window.Start;

    public DateTime EndTime => Window.End;

    public int MinLevelRequirement => minLevelRequirement;

    public int Priority => priority;

    private (DateTime Start, DateTime End) Window
    {
        get
        {
            if (parsedTexts != (startDatePST, endDatePST))
            {
                parsedTexts = (startDatePST, endDatePST);
                window = (Parse(startDatePST, DateTime.MinValue.AddTicks(1)), Parse(endDatePST, DateTime.MaxValue));
            }
            return window;
        }
    }

    public ISplashScreenConfig Clone() => (ISplashScreenConfig)MemberwiseClone();

    private static DateTime Parse(string text, DateTime whenEmpty) =>
        string.IsNullOrWhiteSpace(text) ? whenEmpty : Locator.Inst.GetRequiredService<ITimeUtils>().GetDateTimeFromString(text);
}
