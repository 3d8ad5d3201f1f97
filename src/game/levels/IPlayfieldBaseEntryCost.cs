/// <summary>The price of a level before benefits and multipliers.</summary>
public interface IPlayfieldBaseEntryCost
{
    long GetCost(IPlayfieldData playfield);
}

public sealed class PlayfieldBaseEntryCost(ICurrentLevelOverrideConfiguration overrides, ISeasonalEventConfig seasonalEvent,
    IVidoruvurevEventDataProvider bossTrack) : IPlayfieldBaseEntryCost
{
    private const long ClubRaceCost = 3000;

    public long GetCost(IPlayfieldData playfield) =>
        overrides.IsSeasonalEventOverride() && seasonalEvent.GetGeneralConfigForCurrentEvent() is { } season ? season.CoinsPerLevel
        : overrides.IsClubRaceOverride() ? ClubRaceCost
        : overrides.IsVidoruvurevGameOverride() ? bossTrack.GetLevelEntryCost()
        : playfield.DefaultEntryCost;
}
