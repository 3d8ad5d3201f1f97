/// <summary>One event of the interface.</summary>
public class UIEvent
{
    /// <summary>
    /// Null or empty is allowed here. UIEventBuilder.Build is what refuses such an event, so one
    /// created directly with new skips that check.
    /// </summary>
    public string? action { get; set; }
    public string? value_varchar2 { get; set; }
    public string? value_varchar3 { get; set; }
    public string? value_varchar4 { get; set; }
    public string? value_varchar5 { get; set; }
    public string? value_varchar6 { get; set; }
    public string? attr36 { get; set; }
    public string? attr37 { get; set; }
    public string? attr38 { get; set; }
    public string? attr39 { get; set; }
    public string? attr40 { get; set; }
    public string? attr41 { get; set; }
    public string? attr42 { get; set; }
    public string? attr43 { get; set; }
    public string? attr44 { get; set; }
    public string? location { get; set; }
    /// <summary>
    /// The two numbers start at 0 while the texts start as null, so a number never set looks the
    /// same as one set to 0.
    /// </summary>
    public int value_int { get; set; }
    public int value_int2 { get; set; }
}
