using Server;

namespace Studio.Levels;

/// <summary>
/// What players get because others are there: friends, rivals in the leagues, a usual club; and from films. The amounts come from the game's tables and
/// from the backend, only how much of it people reach stands here.
/// </summary>
internal sealed class Company
{
    private const int DaysInWeek = 7;

    /// <summary>Friends who send coins when they are asked, once a day.</summary>
    private const int Helpers = 3;

    private const int DaysPerRelay = 7;

    /// <summary>A usual club among those of its league, and its sailors.</summary>
    private const int ClubLeagueOfMost = 3, ClubPlace = 7, Sailors = 7;

    /// <summary>The part of the day's films that are watched.</summary>
    private const float Watched = 0.3f;

    /// <summary>Of an entry, what a win pays for the finished level: the perk for it makes this more.</summary>
    private const float BonusPerEntry = 0.5f;

    /// <summary>Where a player of each kind ends a week among thirty.</summary>
    private static readonly int[] Ranks = [5, 12, 20];

    private readonly PerkCfgData[] perks = ClubPerksDBCfg.Inst!.perks;

    /// <summary>On so many days of a week each perk is full.</summary>
    private readonly double[] daysFull;

    public Company()
    {
        var aDay = Enumerable.Range(0, People.Clubs).Select(static club => People.OfClub(club).Sum(static one => one.Pace)).Order().ElementAt(People.Clubs / 2) * Perks.PerGame;
        var sum = 0f;
        daysFull = [.. perks.Select(perk => Math.Max(DaysInWeek - (sum += perk.max) / aDay, 0))];
    }

    /// <param name="day">Counted from 0, on a monday.</param>
    public void OfDay(int day, Week week, int level, PlayerKind kind, Pockets pockets)
    {
        var isLastOfWeek = day % DaysInWeek == DaysInWeek - 1;
        if (level >= LorvaneGlobals.Inst!.friendCenterFeatureConfig!.levelToUnlock)
            MeetFriends(day, kind, pockets);
        if (isLastOfWeek && level >= RedStarWeek.FromLevel)
            EndLeague(day / DaysInWeek, kind, pockets);
        if (level >= ClubsCfg.Inst!.levelRequiredToHaveClubFeature)
            HelpClub(isLastOfWeek ? week : null, kind, pockets);
        if (Chance.Value < Watched)
            WatchFilms(pockets);
    }

    /// <summary>How many perks a usual club fills in a week.</summary>
    public int FullPerks => daysFull.Count(static days => days > 0);

    /// <summary>What a club's perk makes of an amount on a day.</summary>
    public float With(BenefitType type, int day, int level)
    {
        var place = Array.FindIndex(perks, perk => perk.benefitIds.Any(id => BenefitsDBCfg.Inst!.GetBenefitCfgById(id)!.benefitType == type));
        return level >= ClubsCfg.Inst!.levelRequiredToHaveClubFeature && DaysInWeek - day % DaysInWeek <= daysFull[place]
            ? BenefitsDBCfg.Inst!.GetBenefitCfgById(perks[place].benefitIds[0])!.percVal : 1;
    }

    /// <summary>What it adds to a won game.</summary>
    public long OfWin(int cost, int day, int level) => (long)((With(BenefitType.MULT_COMPLETION_BONUS, day, level) - 1) * BonusPerEntry * cost);

    private static void MeetFriends(int day, PlayerKind kind, Pockets pockets)
    {
        if (Gifts.IsTaken(kind))
            pockets[RewardType.COIN] += Helpers * LorvaneGlobals.Inst!.friendCenterCoinShareFeatureConfig!.coinShareConfigs[0].coinsPerRequest;
        var rounds = FriendCenterRelay_CfgDB.Inst.FriendCenterRelayStreakConfigs;
        if (day % DaysPerRelay == 0 && Gifts.IsTaken(kind))
            pockets.Take(rounds[day / DaysPerRelay % rounds.Length].rewardId!);
    }

    /// <summary>One rises week by week, up to the league from which his usual place doesn't lead on.</summary>
    private static void EndLeague(int week, PlayerKind kind, Pockets pockets)
    {
        var rank = Ranks[(int)kind];
        var league = RedStarWeek.Leagues.Take(week + 1).TakeWhile((_, step) => step == 0 || RedStarWeek.Leagues[step - 1].Rises >= rank).Last().Id;
        if (!Gifts.IsTaken(kind))
            return;
        pockets[RewardType.COIN] += LeaderboardV2EventDB.Inst!.GetCoinReward(league, rank);
        pockets.Open(LeaderboardV2EventDB.Inst.GetLeagueInfoById(league)!.chestId);
    }

    /// <param name="ending">The week that ends today.</param>
    private void HelpClub(Week? ending, PlayerKind kind, Pockets pockets)
    {
        if (Gifts.IsTaken(kind))
            pockets[RewardType.COIN] += BenefitsDBCfg.Inst!.GetBenefitCfgById(ClubsCfg.Inst!.activeBenefitIds[0])!.countVal;
        if (Gifts.IsTaken(kind))
            pockets.Open(GiftShopDBCfg.Inst!.giftshops[0].unlockGiftboxId);
        if (ending is not { } week)
            return;
        if (Gifts.IsTaken(kind))
        {
            foreach (var (perk, _) in perks.Zip(daysFull).Where(static one => one.Second > 0))
                pockets.Open(perk.giftboxId);
            pockets[RewardType.COIN] += ClubLeague.PrizeFor(ClubLeagueOfMost, ClubPlace)!.Amount;
            pockets.Open(GiftShopDBCfg.Inst!.items[0].giftboxId);
        }
        if (new BoatRace().In(week).Any() && Gifts.IsTaken(kind))
            pockets.Open(RaceTrack.BoxFor(RaceTrack.TierFor(Sailors), Chance.Range(0, Race.Boats) + 1));
        if (new GoldDigging().In(week).Any() && Gifts.IsTaken(kind))
            Exchange(ClubCompetitions.Gems[Chance.Range(0, ClubCompetitions.Gems.Length)], pockets);
    }

    private static void Exchange(int gems, Pockets pockets)
    {
        pockets[RewardType.GEM] += gems;
        var box = GiftShopGemCfgDB.Inst!.gemCfgs.MinBy(static one => one.cost)!;
        for (; pockets[RewardType.GEM] >= box.cost; pockets[RewardType.GEM] -= box.cost)
            pockets.Take(box.rewardId);
    }

    private static void WatchFilms(Pockets pockets)
    {
        var (films, cinema) = (LorvaneGlobals.Inst!.adsCfg!, LorvaneGlobals.Inst.adsCfg!.freeCoinsGamificationConfig);
        pockets[RewardType.COIN] += cinema.numAdsAllowedWithinFlow * cinema.rewardAmountPerAd + films.rewardVideoInboxRewardAmount;
    }
}
