/*
 * Checks which lines the league monitor puts into the club chat when the club's place changes. A
 * test sets the last known rank in the player data and the present one in a Season it controls,
 * then lets the monitor compare them. The lines land in a ChatManager, from which Hear takes them
 * and turns them back into short kinds such as "rank promotion". Monitor, season and chat are
 * shared within one test, so what was told earlier affects later checks.
 */
namespace Tests.Clubs;

public sealed class ClubLeagueReminderTests : IDisposable
{
    private const string Club = "palms";

    /// <summary>
    /// These are the endings of the text keys as well, so KindOf can look up the wording by them.
    /// </summary>
    private static readonly string[] Kinds = ["rank", "qualify", "promotion", "demotion"];

    private readonly ClubHost host = new();
    private readonly Season season = new();
    private readonly ChatManager chat = new();
    private readonly ClubLeaguesLocalChatMonitor monitor;

    public ClubLeagueReminderTests()
    {
        ClubsCachedDataCenter.Inst.MyClubId = Club;
        LorvaneGlobals.Inst!.clubLeaguesFeatureConfig = new ClubLeaguesFeatureConfig { isEnabled = true, isVisible = true, localNotificationCooldownHours = 24 };
        // Leagues 0 to 2 have the same limits, so cases that differ just by league show what the
        // league itself changes.
        LorvaneGlobals.Inst.clubLeaguesConfigDB = new ClubLeaguesConfigDB { leagues = [.. Enumerable.Range(0, 3).Select(static id => new ClubLeagueConfig { id = id, promoteFromRank = 5, demoteFromRank = 12 })] };
        monitor = new ClubLeaguesLocalChatMonitor(season, chat);
    }

    public void Dispose() => host.Dispose();

    /// <summary>
    /// With limits 5 and 12, going from 7 to 4 crosses into promotion and from 11 to 12 into
    /// demotion. League 0 has nothing below it and hears of the rank alone. A known rank of 0 means
    /// a first placing, and a present rank of 0 tells nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 3, "rank qualify")]
    [InlineData(0, 7, 4, "rank promotion")]
    [InlineData(2, 11, 12, "rank demotion")]
    [InlineData(0, 11, 12, "rank")]
    [InlineData(2, 7, 0, "")]
    public void TheChatTellsWhatHasChangedInTheLeague(int league, int known, int rank, string told)
    {
        PlayerData.GetPlayerData().clubLeaguesPlayerData = new ClubLeaguesPlayerData { lastKnownRank = known };
        (season.League, season.Rank) = (league, rank);
        Assert.Equal(told, Check());
        // The first check has noted the rank as known, so the same state is no news any more.
        Assert.Equal("", Check());
    }

    [Fact]
    public void OnlyBadNewsWait()
    {
        PlayerData.GetPlayerData().clubLeaguesPlayerData = new ClubLeaguesPlayerData { lastKnownRank = 8 };
        (season.League, season.Rank) = (1, 13);
        Assert.Equal("rank demotion", Check());
        season.Rank = 2;
        // Promotion comes at once although a demotion was just told.
        Assert.Equal("promotion", Check());
        season.Rank = 13;
        // Back in the demotion zone within the 24 hours of the cooldown, so the chat stays silent.
        Assert.Equal("", Check());
        // Exactly the cooldown is already enough for the warning to return.
        host.Clock.Now += TimeSpan.FromHours(24);
        Assert.Equal("demotion", Check());
    }

    [Fact]
    public void AtTheStartTheNewsWaitUntilTheSeasonIsKnown()
    {
        PlayerData.GetPlayerData().clubLeaguesPlayerData = new ClubLeaguesPlayerData { lastKnownRank = 7 };
        (season.League, season.Rank, season.IsKnown) = (0, 4, false);
        // CanUpdate is false here, so the check is put off instead of being made with an uncertain
        // rank.
        monitor.CheckOnceSeasonIsKnown();
        Assert.Equal("", Hear());
        season.IsKnown = true;
        foreach (var told in new[] { "rank promotion", "" })
        {
            // News of synced perks sets off the waiting check; the second round shows that it
            // isn't repeated.
            ClubsOperationManager.Inst.TellPerksSynced(null);
            Assert.Equal(told, Hear());
        }
    }

    /// <summary>What the server is asked and told next is about its own messages.</summary>
    [Fact]
    public void ALineOfOnesOwnIsNewAndUnknownToTheServer()
    {
        var cache = new ChatMessageCache();
        chat.AddLocalMessage("League news", "Third!");
        var page = new ChatMessagesPagingModel { lastReadMsg = new() { msgId = "5" }, messages = [new() { messageId = "5", lastUpdate = "01/01/2020 10:00:00.000" }] };
        chat.MoveLocalMessagesTo(page, Club);
        // Message 5 is already read, so the local line is the only news on the page.
        Assert.Equal("Third!", Assert.Single(cache.Add(page)!).Msg.content);
        // The local line is newer but must not become the latest id, since the server is asked by
        // it.
        Assert.Equal("5", cache.LatestMsgId);

        chat.AddLocalMessage("League news", "Second!");
        var elsewhere = new ChatMessagesPagingModel();
        chat.MoveLocalMessagesTo(elsewhere, "another club");
        // A line written for one club isn't carried into the page of another.
        Assert.Empty(elsewhere.messages!);
    }

    private string Check()
    {
        monitor.UpdateAndCheckForReminders();
        return Hear();
    }

    /// <summary>
    /// Moving empties the chat, so each call hears what came since the last one. The page is read
    /// from its end, which gives the order the expected texts use.
    /// </summary>
    private string Hear()
    {
        var page = new ChatMessagesPagingModel();
        chat.MoveLocalMessagesTo(page, Club);
        return string.Join(' ', page.messages!.Reverse().Select(static line => KindOf(line.content!)));
    }

    /// <summary>
    /// Compares the wording before the first placeholder. Single throws when no kind or more than
    /// one fits, so the texts need different beginnings.
    /// </summary>
    private static string KindOf(string line) =>
        Kinds.Single(kind => line.StartsWith(Text.Inst.TranslateIfContains("club_leagues_chat_" + kind).Split('{')[0], StringComparison.Ordinal));

    private sealed class Season : IClubLeaguesSeasonStatusModel
    {
        public event Action<bool>? OnUpdateFinished;

        public int League { get; set; }

        public int Rank { get; set; }

        public bool IsKnown { get; set; } = true;

        public int GetLeagueId() => League;

        public int GetLeagueIdForServerUpdate() => League;

        public int? GetLeagueIdOnlyIfKnown() => League;

        public int GetRank() => Rank;

        public int GetTotalPoints() => 0;

        public int GetPointsToQualify() => 0;

        public string GetRankAsString() => "";

        public string GetClubId() => Club;

        public string GetEventGroupId() => "";

        public bool IsQualified() => true;

        public bool CanUpdate() => IsKnown;

        public List<IClubPerkRankModel> GetRankings() => [];

        public void SetShouldGetRanks(bool shouldGetRanks)
        {
        }

        /// <summary>
        /// Finishes at once and reports success, so no frames are needed.
        /// </summary>
        public void Update(float[]? retryData, Action? onUpdateCallback) => OnUpdateFinished?.Invoke(true);
    }
}
