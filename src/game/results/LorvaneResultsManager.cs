public interface ILorvaneResultsManager
{
    string? GetHelpingPerkId { get; }

    ClubPerksModel? GetPerksModel { get; }

    void CacheAfterGamePerkStatus(ClubPerksModel perks);
}

/// <summary>Keeps the club's perks from before and after a game, so that the results can show what the game has added.</summary>
public class LorvaneResultsManager : ILorvaneResultsManager
{
    /// <summary>The perks after the game have not come yet.</summary>
    public bool waitAfterPerk = true;

    private ClubPerksModel? cachedAfterPerk;
    private string? helpingPerkId;

    /// <summary>As they were before the game.</summary>
    public ClubPerksModel? cachedPerk { get; private set; }

    public static LorvaneResultsManager Inst { get; } = new();

    /// <summary>The perk to which the player contributes.</summary>
    public string? GetHelpingPerkId => helpingPerkId;

    public ClubPerksModel? GetPerksModel => cachedAfterPerk;

    public float CachedVolcanoProgress => cachedPerk?.VolcanoProgressInPercentage ?? 0;

    public void CachePregamePerkStatus()
    {
        if (ClubPerksCfgManager.Inst.CurrentEvent == null)
        {
            (helpingPerkId, cachedPerk, cachedAfterPerk, waitAfterPerk) = (null, null, null, true);
            return;
        }
        var clubs = Services.Of<IClubsOperationManager>();
        (cachedPerk, cachedAfterPerk) = (clubs.GetCurrentPerkWithoutNetworkCall(), null);
        clubs.GetMember(PlayerData.GetPlayerData().userId ?? "", false, true, ChooseHelpingPerk);
    }

    public void CacheAfterGamePerkStatus(ClubPerksModel perks) => (cachedAfterPerk, waitAfterPerk) = (perks, false);

    public PerkModel? GetCachedHelpingPerk() => cachedPerk?.GetPerkModelById(helpingPerkId, true);

    private void ChooseHelpingPerk(ClubMemberModel? member, ClubsOperationError? error)
    {
        if (error != null)
        {
            if (error.Code != ZOZNetworkError.NOT_FOUND)
                HOKU.Error($"Getting club member error {error.message}", HOKU.Topic.CLUBS);
            return;
        }
        helpingPerkId = member?.helpPerkId is { Length: > 0 } chosen ? chosen : null;
        // Nobody helps a perk that needs no more help.
        if (helpingPerkId == null || cachedPerk?.GetPerkModelById(helpingPerkId) is { IsComplete: true })
            helpingPerkId = cachedPerk?.DefaultHelpPerkId;
    }
}
