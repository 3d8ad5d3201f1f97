/// <summary>Collects what a finished week of perks has brought: a chest for each full perk, and a title for the best.</summary>
public sealed class EventEndManager
{
    private const string Source = "club_perks_rewarding";

    /// <summary>A claim was sent, and maybe paid. The next answer tells.</summary>
    private bool isUnanswered;

    static EventEndManager() => Locator.AddReset(static () => Inst = new());

    public static event Action? onUpdateClubMVPPlayerData;

    public static EventEndManager Inst { get; private set; } = new();

    private static ClubsOperationManager Clubs => ClubsOperationManager.Inst;

    /// <summary>The three best, with null where there are fewer.</summary>
    public static ClubMemberModel?[] GetTop3Members(ClubMemberModel[]? members) =>
        [.. (members ?? []).Order().Take(3).Concat(new ClubMemberModel?[3]).Take(3)];

    /// <summary>What the last event of perks still has for the player; an error if there is nothing.</summary>
    public void CheckPrevEventRewards(Action<ClubPerksModel?, ClubsOperationError?>? handler) => Clubs.CheckPreEventReward((perks, error) =>
    {
        if (isUnanswered && (error == null || ZOZNetworkError.IsRefusal(error.code)))
        {
            isUnanswered = false;
            if (error != null)
                FetchCredited();
        }
        if (error != null && error.code != ZOZNetworkError.NOT_FOUND)
            HOKU.Warn($"CheckOrClaimPrevEventRewards.CheckPreEventReward Error: {error.code}", HOKU.Topic.NONE);
        handler?.Invoke(error == null ? perks : null, error);
    }, true);

    public void ClaimPrevEventRewards(Action<ClubPerksModel?, ClubsOperationError?> handler) => CheckPrevEventRewards((perks, error) =>
    {
        if (error != null)
            handler(null, error);
        else if (!ArePerksAndConfigOk(perks))
            handler(null, new ClubsOperationError("restart_title_no_perks", "restart_body_no_perks"));
        else
            Clubs.ClaimPreEventReward(perks!.clubId, refusal =>
            {
                if (refusal == null)
                    Credit(perks);
                else
                {
                    HOKU.Error("ClaimPrevEventRewards.ClaimPreEventReward Error: ", HOKU.Topic.PERKS, refusal.code);
                    isUnanswered = !ZOZNetworkError.IsRefusal(refusal.code);
                }
                handler(refusal == null ? perks : null, refusal);
            });
    });

    /// <summary>The handler gets all who are in the club now, and those who took part, the latter with the pictures that they wear now.</summary>
    public void LoadEventInfo(ClubPerksModel perks, Action<ClubMemberModel[]?, ClubMemberModel[]?, ClubsOperationError?> handler) =>
        Clubs.GetMembersFromPrevEvent(perks.eventGroupId, (ranked, error) =>
        {
            if (ranked == null)
                handler(null, null, error);
            else
                Clubs.GetMemberList(perks.clubId, (members, refusal) =>
                {
                    foreach (var one in members == null ? [] : ranked.members)
                    {
                        var known = Array.Find(members!, member => member.userId == one.userId);
                        (one.facebookId, one.picId) = (known?.facebookId ?? "", known?.picId ?? "");
                    }
                    handler(members, ranked.members, refusal);
                }, perks.eventGroupId);
        });

    /// <summary>A week whose chests this game doesn't know waits for a newer one.</summary>
    private static bool ArePerksAndConfigOk(ClubPerksModel? perks)
    {
        if (perks?.perksInfo == null)
            return Complain("no_prev_perks", null, null);
        foreach (var perk in perks.perksInfo)
            if (perk?.GetCfg() is not { } definition)
                return Complain(perk == null ? "no_perk" : "no_perk_cfg", perk?.perkId, null);
            else if (GiftBoxDBCfg.Inst?.GetGiftBoxById(definition.giftboxId) == null)
                return Complain("no_giftbox_cfg", definition.perkId, definition.giftboxId);
        return true;
    }

    private static bool Complain(string fault, string? perkId, string? giftboxId)
    {
        UIAnalyticHelper.SendLegacyUIEvent("clubs_perk_ui", "perk_chest_fail", perkId ?? "", fault, giftboxId ?? "");
        HOKU.Error($"ArePerksAndConfigOk - {fault}", HOKU.Topic.PERKS, perkId, giftboxId);
        return false;
    }

    private static void Credit(ClubPerksModel perks)
    {
        if (ClubsCfg.Inst?.awardPerksFromServer == true)
        {
            FetchCredited();
            return;
        }
        foreach (var perk in perks.perksInfo!.Where(static perk => perk.IsComplete))
            StoreInventory.Inst.ApplyGiftBoxDelta(perk.GetCfg()!.giftboxId, 1, "event_end", true, sourceId: perks.eventId);
        GiveAwayClubMVP(perks);
    }

    /// <summary>The server has paid; this fetches what the player has now.</summary>
    private static void FetchCredited()
    {
        var isRead = false;
        PaidByServer.Fetch(Services.Of<IPlayerNetwork>(), StoreInventory.Inst, Source, (_, success) => isRead = success, () =>
        {
            if (isRead)
                onUpdateClubMVPPlayerData?.Invoke();
            InboxManager.Inst.Refresh();
        });
    }

    private static void GiveAwayClubMVP(ClubPerksModel perks)
    {
        if (ClubMVPCfg.Inst is not { GivesTitle: true } rules || perks.crownPlayerRank < 1 || perks.crownPlayerRank > rules.clubMVPRankCutoff)
            return;
        var league = perks.GetLeagueId();
        if (rules.clubMVPBonusChestClaimEnabled && rules.IsEligibleForChestEvent(league) && rules.GetBonusGiftBoxIdByLeagueId(league) is { } chest)
            StoreInventory.Inst.ApplyGiftBoxDelta(chest, 1, "club_mvp", true);
        var player = PlayerData.GetPlayerData();
        var title = player.clubMVPPlayerData ??= new ClubMVPPlayerData();
        (title.lastClubPerkEventId, title.lastClubPerkEventRank) = (perks.eventId, perks.crownPlayerRank);
        title.lifetimeClubMVPCount++;
        player.SaveAndSyncToServer();
        onUpdateClubMVPPlayerData?.Invoke();
    }
}
