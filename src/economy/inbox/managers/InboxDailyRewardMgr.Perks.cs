/// <summary>What the perks of the player's club give each day.</summary>
public partial class InboxDailyRewardMgr
{
    /// <summary>
    /// The order here is the order of the rows: these types come first, then the benefits that are
    /// on every day, then GivenAfterClub.
    /// </summary>
    private static readonly BenefitType[] GivenBeforeClub =
        [BenefitType.DAILY_WILD_CARD, BenefitType.DAILY_FREE_PLAYS, BenefitType.DAILY_RSB, BenefitType.DAILY_BOOSTER, BenefitType.DAILY_GIFT_BOX];

    private static readonly BenefitType[] GivenAfterClub =
        [BenefitType.GEM, BenefitType.MEDALLION, BenefitType.VOLCANO_CARD, BenefitType.MORE_CARDS_ITEM, BenefitType.UNDO_ITEM];

    /// <summary>
    /// False as well while the config, the island manager or the island info is missing, because a
    /// comparison with null is false. With a required level of 20, level 19 gives false and level
    /// 20 gives true.
    /// </summary>
    private static bool HasReachedClubs => ClubsCfg.Inst is { } clubs
        && IslandManager.Inst.OrNull()?.GetLatestIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID)?.CurrentLevelNum >= clubs.LevelRequiredToHaveClubFeature;

    private void GetDailyPerk(Action handle)
    {
        // The new model is cached before anything is asked, so readers see an unfinished model and
        // not the perks of the last refresh. The callbacks below fill this same object.
        var model = CachedDailyPerk = new InboxDailyPerkModel();
        if (!HasReachedClubs)
        {
            (model.notInAClub, model.networkNotReady) = (true, false);
            handle();
            return;
        }
        model.isEnabled = true;
        ClubsOperationManager.Inst.GetClubByUserId(PlayerData.GetPlayerData().userId ?? "", (club, error) =>
        {
            // NOT_FOUND counts as an answer: the player has no club. Other errors leave the state
            // unknown, so notInAClub is not touched.
            model.networkNotReady = error != null && error.code != ZOZNetworkError.NOT_FOUND;
            if (!model.networkNotReady)
            {
                model.notInAClub = string.IsNullOrEmpty(club?.clubId);
                // The perk's answer is used only as a signal, and Fill reads the result elsewhere.
                // The handle does not wait for it, so a club member's model can be published
                // twice: first without benefits, then with them.
                if (!model.notInAClub)
                    ClubsOperationManager.Inst.GetCurrentPerk(club!.clubId, (_, _) => Fill(model));
            }
            OnDailyPerkUpdated?.Invoke(model);
            handle();
        });
    }

    private void Fill(InboxDailyPerkModel model)
    {
        model.isPerkReady = DailyBonusNetwork.Inst.IsPerksReady;
        model.perkBenefits = model.isPerkReady ? [.. GetPerkBenefitList()] : [];
        OnDailyPerkUpdated?.Invoke(model);
    }

    private static List<BenefitEffect> GetPerkBenefitList() =>
    [
        .. GivenBeforeClub.SelectMany(static type => GetClubPerkBenefits(type) ?? []),
        .. Services.Of<IClubPerkBenefitProvider>().CheckDailyClubAlwaysOnBenefits() ?? [],
        .. GivenAfterClub.SelectMany(static type => GetClubPerkBenefits(type) ?? []),
    ];

    /// <summary>
    /// Gives null instead of an empty array when no club perk grants the type. GetPerkBenefitList
    /// turns that into nothing to add, while GetDailyCoins passes it on to the combiner as it is.
    /// </summary>
    private static BenefitEffect[]? GetClubPerkBenefits(BenefitType benefitType)
    {
        var benefits = Services.Of<IUncombinedBenefitsList>().GetBenefits(benefitType)?.Where(static effect => effect.HasSourceType(BenefitSourceType.ClubPerk)).ToArray();
        return benefits is { Length: > 0 } ? benefits : null;
    }
}
