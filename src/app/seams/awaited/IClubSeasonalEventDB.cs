/// <summary>
/// A feature check as a service, which SeamServices can answer neutrally when unbuilt.
/// </summary>
[GameService]
public interface IClubSeasonalEventDB
{
    bool IsFeatureEnabled();
}
