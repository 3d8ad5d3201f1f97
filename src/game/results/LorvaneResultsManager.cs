/// <summary>Keeps the club perk's progress from before and after a game for the results.</summary>
[NotBuilt]
public partial class LorvaneResultsManager
{
    public static LorvaneResultsManager Inst { get; } = new();

    public bool waitAfterPerk;

    public void CachePregamePerkStatus()
    {
    }

    public void CacheAfterGamePerkStatus(ClubPerksModel perks)
    {
    }
}
