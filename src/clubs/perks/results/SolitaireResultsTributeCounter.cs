/// <summary>Between which numbers the results count while tributes calm the volcano.</summary>
public sealed class SolitaireResultsTributeCounter(
    IClubPerksModel? cachedPerkModel, IClubPerksModel? currentPerkModel, int tributesFound, ClubPerksEventsCfg.IEventData curEventData)
{
    public bool WasVolcanoErupted => cachedPerkModel?.IsVolcanoErupted() == true;

    public bool IsVolcanoErupted => currentPerkModel?.IsVolcanoErupted() == true;

    /// <summary>Otherwise the lava rises.</summary>
    public bool CountsTributes => WasVolcanoErupted || IsVolcanoErupted;

    public int GetTributeCountStart() => (WasVolcanoErupted, IsVolcanoErupted) switch
    {
        (_, true) => Math.Max(currentPerkModel!.GetVolcanoCoolDownCounter() - tributesFound, 0),
        (true, _) => Math.Max(curEventData.VolcanoCoolDownMax - tributesFound, cachedPerkModel!.GetVolcanoCoolDownCounter()),
        _ => 0,
    };

    public int GetTributeCountEnd() =>
        IsVolcanoErupted ? currentPerkModel!.GetVolcanoCoolDownCounter() : WasVolcanoErupted ? curEventData.VolcanoCoolDownMax : 0;
}
