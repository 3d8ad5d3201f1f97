public partial class ClubPerksEventsCfg
{
    /// <summary>What a perk event pays, as the results read it.</summary>
    public interface IEventData
    {
        float TributeToContribution { get; }

        float CoinToContribution { get; }

        string[] GetPerkIds();

        int VolcanoCoolDownMax { get; }
    }

    /// <summary>One perk event: for its time, the members of a club fill perks together, while a volcano wakes.</summary>
    public class EventData : IEventData
    {
        public string eventId = "";

        /// <summary>Events of one group share a ranking of clubs.</summary>
        public string eventGroupId = "";

        public string startTime = "";
        public string endTime = "";
        public string[] perkIds = [];
        public string league0Perk7 = "";
        public string league1Perk7 = "";
        public string league2Perk7 = "";
        public string league3Perk7 = "";
        public string league4Perk7 = "";
        public string league5Perk7 = "";
        public string league6Perk7 = "";
        public string league7Perk7 = "";
        public TopClubRewardTier?[]? topClubRewardTiers;
        public int clubRankRewardVersion = -1;
        public string bannerTitle = "";
        public string bannerUrl = "";

        /// <summary>No reward is asked for beyond this rank.</summary>
        public int leaderboardMaxReach = 1000;

        public string topClubRewardTiers_DEBUG = "";
        public int topMembers;

        /// <summary>From 4 on, only the server moves the meter.</summary>
        public float volcanoVersion;

        /// <summary>The volcano erupts here.</summary>
        public float volcanoMax;

        public float volcanoResetPoint;

        /// <summary>So many steps calm it again.</summary>
        public int volcanoCoolDownMax;

        /// <summary>Steps for each tribute.</summary>
        public int volcanoTributeDecrement;

        /// <summary>The volcano wakes when the perks together are past this share.</summary>
        public float volcanoIgnitePoint;

        /// <summary>Club points for a coin; none at all switches the points of games off.</summary>
        public float coinToContribution;

        public float cpToVpRatio;
        public float tributeToContribution;

        /// <summary>What two or more tributes of one game count for.</summary>
        public int winLevelTributeTimes;

        public VolcanoSpeed[]? volcanoSpeedInfo;

        /// <summary>Limits the event to one cohort of a test. Empty means every club.</summary>
        public string clubAbTestName = "";

        public string clubAbTestCohort = "";
        public TributeCfg tributeCfg = new();
        public EventBoosterCfg boosterCfg = new();
        public string ver = "";

        private long startTimeTick = -1;
        private long endTimeTick = -1;

        public long StartTimeTick => Ticks(ref startTimeTick, startTime);

        public long EndTimeTick => Ticks(ref endTimeTick, endTime);

        public int HoursIntoEvent => (int)((CurrentTime.Now().Ticks - StartTimeTick) / TimeSpan.TicksPerHour);

        public TopClubRewardTier?[]? TopClubRewardTiers => topClubRewardTiers;

        /// <summary>How many clubs get a reward.</summary>
        public int TopClubCount => topClubRewardTiers?.Max(static tier => tier?.maxRank) ?? 0;

        public float TributeToContribution => tributeToContribution;

        public float CoinToContribution => coinToContribution;

        public int VolcanoCoolDownMax => volcanoCoolDownMax;

        public string[] GetPerkIds() => Services.Of<IClubPerkOverrideHelper>().GetPerkIds(this);

        /// <summary>Always about the player's own club.</summary>
        public bool IsEligible(string clubId) => clubAbTestName.Length == 0 || clubAbTestCohort.Length == 0
            || ClubsCachedDataCenter.Inst.MyClub is { } club && club.IsInClubCohort(clubAbTestName, clubAbTestCohort);

        private static long Ticks(ref long known, string text)
        {
            if (known < 1)
                known = ClubPerksCfgManager.Inst.ParseEventTime(text).Ticks;
            return known;
        }
    }

    /// <summary>Below <see cref="seg"/> the meter rises at this speed, in units a second.</summary>
    public class VolcanoSpeed
    {
        public float speed;
        public float seg;
        public float totalHours;
    }

    /// <summary>Where tributes lie, and when new ones come.</summary>
    public class TributeCfg
    {
        public int maxProgressSections;
        public int minLevelsPerSection;
        public int incompleteRefreshTimerInMinutes;
        public int completeReplenishTimerInMinutes;
        public int tributeRefreshCoinCost;
        public int reducingCostInteval = 5;
        public int minTributeRefreshCoinCost = 1000;
        public int reducingCost = 400;
        public int tributeCount = 3;
        public int unplayableTributeLevelRetries = 3;

        public int SecsToRefreshOnComplete => completeReplenishTimerInMinutes * 60;

        public int SecsToRefreshOnIncomplete => incompleteRefreshTimerInMinutes * 60;
    }

    public class EventBoosterCfg
    {
        public float triggerPoint;
        public float triggerEffect = 0.2f;
    }
}
