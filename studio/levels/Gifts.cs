/*
 * Works out what a simulated player receives apart from winning games, and puts it into the
 * Pockets that the caller hands in. The constructor needs the game's tables loaded and collects
 * letters, quests and events once; afterwards OfDay pays for a day, OfLevel for a won level and
 * OfStars for collected stars. Offers pass a roll of IsTaken, while letters and the rewards of
 * OfLevel come without one. The rolls draw on Chance, which Economy seeds for each player, so
 * changing their number or order changes the simulated lives.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Server;

namespace Studio.Levels;

/// <summary>
/// What players get besides the payouts of their games, by the game's tables and by the backend's calendar and letters. Only how much of it people
/// reach stands here, and in <see cref="Company"/>.
/// </summary>
internal sealed class Gifts
{
    private const int QuestsADay = 2;
    private const int HardestQuest = 3;
    private const int LevelsToMilestone = 10;
    private const int DaysForAnimal = 7;

    /// <summary>At the tables of their own that some events have.</summary>
    private const int GamesOfEvent = 10;

    /// <summary>The part of all that is offered which a player of each kind takes.</summary>
    private static readonly float[] Taken = [0.95f, 0.75f, 0.4f];

    /// <summary>A monday on which the calendar's four weeks begin.</summary>
    private static readonly DateTimeOffset FirstDay = new(2024, 1, 1, 8, 0, 0, TimeSpan.Zero);

    private readonly StreakDays streak;
    private readonly SanctuaryRules sanctuary;
    private readonly JsonObject[] letters;
    private readonly EventPrizes[] events;
    private readonly GoalBaseData[] quests;

    /// <summary>Behind the last level.</summary>
    private readonly EventPrizes season;

    /// <summary>Those who share the islands.</summary>
    public Company Company { get; } = new();

    public Gifts(Workplace place, int days)
    {
        var backend = Path.Combine(place.Content, "backend");
        streak = new StreakDays(Path.Combine(place.Content, "data", "tables"));
        sanctuary = SanctuaryRules.Read(backend);
        letters = [.. ConfigurationFiles.Read(backend, "inbox").SelectMany(static file => file.Content).Select(static letter => letter.Value!.AsObject())];
        // An event ending 7 days after FirstDay gets day 7 - 1 = 6. The window reaches a day
        // beyond the simulated ones, since an end some hours later still belongs to the last day.
        // WorldSeason is left out because OfLevel pays it by levels.
        events = [.. EventCalendar.Ending(FirstDay, FirstDay.AddDays(days + 1)).Where(static one => one.Happening is not (TimedOffer or ShopSale or WorldSeason or PerkWeek))
            .Select(static one => new EventPrizes(one.Happening, one.Occasion, (one.Occasion.End - FirstDay).Days - 1))];
        var way = new WorldSeason();
        // Single throws unless the week of FirstDay has exactly one occasion. OfLevel reads the
        // rewards but not the day, so 0 will do.
        season = new EventPrizes(way, way.In(Week.Of(FirstDay)).Single(), 0);
        quests = [.. GoalDataDB.Inst!.GetGoalCollectionByType().SelectMany(static kind => kind).Where(static quest => quest.slotId == GoalSlotKeys.DEFAULT && quest.difficulty <= HardestQuest)];
    }

    /// <param name="day">Counted from 0.</param>
    public void OfDay(int day, int level, PlayerKind kind, Pockets pockets)
    {
        if (level >= LoginStreakCfgDB.Inst!.minLevelToShowLoginStreak)
            Offer(streak.RewardOf(day + 1));
        var free = LorvaneGlobals.Inst!.shopV3ConfigDB!.freeOffers!;
        Offer(free[day % free.Length].rewardId);
        // Each quest has its own roll and is drawn anew, so the same one can be paid twice a day.
        if (level >= GoalDataDB.Inst!.featureLevelRequirement)
            for (var quest = 0; quest < QuestsADay; quest++)
                if (IsTaken())
                    Pay(GoalDataDB.Inst.GetGoalRewardById(quests[Chance.Range(0, quests.Length)].rewardId)!, pockets);
        if (level >= ZuvsTreasureConfig.Inst.LevelBeforeFirstShow && IsTaken())
            Dig(level, pockets);
        if (day % DaysForAnimal == 0 && level >= LorvaneGlobals.Inst!.animalSanctuaryConfigDb!.featureLevelRequirement)
            Offer(Pockets.Draw(sanctuary.Rarities, static rarity => rarity.Weight)!.Pays);
        // As && binds tighter than ||, fromLevel counts for letters with everyDays, which must
        // have it, and not for those matched by weekday. An everyDays of 3 falls on days 0, 3 and
        // 6.
        foreach (var letter in letters)
            if ((string?)letter["weekday"] == FirstDay.AddDays(day).DayOfWeek.ToString()
                || (int?)letter["everyDays"] is { } pause && day % pause == 0 && level >= (int)letter["fromLevel"]!)
                Read(letter, pockets);
        foreach (var one in events)
            if (one.Day == day && one.IsFor(level))
            {
                // Charged whether or not the prizes below are taken: at an entry of 100, an
                // average player pays 100 * 10 * 0.75 = 750 coins. Without an entry this is 0.
                pockets[RewardType.COIN] -= (long)(one.Entry * GamesOfEvent * Taken[(int)kind]);
                Offer(one.For(kind));
            }
        Company.OfDay(day, Week.Of(FirstDay.AddDays(day)), level, kind, pockets);

        // Rolls for each reward separately, so a player may take one prize of an event and miss
        // the next.
        void Offer(params string[] rewards)
        {
            foreach (var reward in rewards)
                if (IsTaken())
                    pockets.Take(reward);
        }

        bool IsTaken() => Gifts.IsTaken(kind);
    }

    /// <summary>Whether a player takes what is offered now.</summary>
    public static bool IsTaken(PlayerKind kind) => Chance.Value < Taken[(int)kind];

    /// <summary>A level was won for the first time, the last one of the map or one behind it, too.</summary>
    public void OfLevel(int level, int lastLevel, Pockets pockets)
    {
        foreach (var letter in letters)
            if (letter["levels"]?.AsArray().Any(one => (int)one! == level) == true || (int?)letter["everyLevels"] is { } step && level % step == 0)
                Read(letter, pockets);
        // On the map, each finished island gives a spin. Behind it, 10 levels past the last one
        // give reward index 0, 20 give index 1, and after the last reward the list starts again.
        if (level <= lastLevel && level % Island.Levels == 0)
            pockets.Spin(0);
        else if (level > lastLevel && (level - lastLevel) % LevelsToMilestone == 0)
            pockets.Take(season.Rewards[((level - lastLevel) / LevelsToMilestone - 1) % season.Rewards.Count]);
    }

    /// <summary>Opens the star chest as often as it is full. Answers with the stars that are left.</summary>
    public static float OfStars(float stars, int day, int level, Pockets pockets)
    {
        var isFeast = EventCalendar.Running(StarFeast.KindName, FirstDay.AddDays(day)) != null;
        // During the feast, chests that aren't of the default type count, otherwise those that
        // are. A maxLevelNum below 1 means no upper limit.
        var chest = Array.Find(StarRewardsDBCfg.Inst!.starRewards, one => one.targetStarCount > 0
            && StarRewardsDBCfg.IsStarRewardOfTypeDefault(one) != isFeast && level >= one.minLevelNum && (one.maxLevelNum < 1 || level <= one.maxLevelNum));
        if (chest == null || stars < chest.targetStarCount)
            return stars;
        pockets.Open(chest.giftBoxIds[0]);
        return stars - chest.targetStarCount;
    }

    private static void Read(JsonObject letter, Pockets pockets)
    {
        var data = letter["data"]!.AsObject();
        // Rewards stand in an object of their own or directly in data; the number check passes
        // over texts there. TrimEnd turns a plural such as "coins" into "coin" for Take.
        foreach (var (name, amount) in (data["rewards"] ?? data).AsObject())
            if (amount!.GetValueKind() == JsonValueKind.Number)
                pockets.Take(name.TrimEnd('s'), (int)amount);
    }

    private static void Pay(GoalRewardData reward, Pockets pockets)
    {
        var type = reward.GetRewardType();
        if (type == GoalRewardData.RewardType.CHEST)
        {
            // A chest is opened at once and adds no amount, hence the return before the pockets
            // are counted up.
            pockets.Open(reward.chestId);
            return;
        }
        pockets[type switch
        {
            GoalRewardData.RewardType.VOLCANO_CARD => RewardType.VOLCANO_CARD,
            GoalRewardData.RewardType.RSB => RewardType.RSB,
            GoalRewardData.RewardType.COINS => RewardType.COIN,
            GoalRewardData.RewardType.WILD => RewardType.WILD,
            GoalRewardData.RewardType.FREEPLAY => RewardType.ENTRY_TICKET,
            _ => RewardType.BOOSTER,
        }] += reward.GetMultiplier(type);
    }

    /// <summary>What the dog finds, with more coins on later islands.</summary>
    private static void Dig(int level, Pockets pockets)
    {
        var tables = LorvaneGlobals.Inst!.zuvsTreasureRewardDB!;
        // Subtracting 1 keeps the last level of an island on that island; Min puts levels behind
        // the last island on that one.
        var island = Math.Min((level - 1) / Island.Levels + 1, Islands.Count);
        var more = Array.Find(tables.zuvsTreasureCoinMultipliers, one => one.islandID == island)?.multiplier ?? 1;
        var found = tables.trackRewardConfigs[0];
        var drops = new RewardIdListFromDropConfigsGenerator().GetListOfRandomIdsWithinTotalValue(found.GetDropConfigs(tables), found.TotalValueTarget, out var rest);
        foreach (var reward in drops)
            if (RewardCfgDB.Inst.GetRewards(reward)[0] is { rewardType: RewardType.COIN } coins)
                rest += coins.GetAmount();
            else
                pockets.Take(reward);
        // The multiplier applies to coins alone: a rest of 40 and 60 coins found give 150 at 1.5.
        // The cast cuts off fractions.
        pockets[RewardType.COIN] += (long)(rest * more);
    }
}
