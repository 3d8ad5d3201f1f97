/// <summary>The event whose screen is open, so that it stays the same one if its time ends meanwhile.</summary>
public interface ISeasonalEventCurrentlyPlaying
{
    string? EventCurrentlyPlaying { get; set; }
}

public sealed class SeasonalEventCurrentlyPlaying : ISeasonalEventCurrentlyPlaying
{
    public string? EventCurrentlyPlaying { get; set; }
}
