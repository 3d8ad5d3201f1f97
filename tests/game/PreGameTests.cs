/*
 * Checks whether a player can afford a level, and drives the screen before it through opening,
 * closing, refusal and play. All tests but the first get the screen from OpenScreen on a dealt
 * table, then step time until it reports the state they need. Small doubles stand in for services:
 * BackButton keeps a balance of pauses and handlers, Bets fixes the multiplier, and Island answers
 * with a level. SetPurse brings coins and tickets to exact amounts, so a case doesn't depend on
 * what was there before.
 */
using System.Reflection;
using static LorvaneActiveGameInfo;

namespace Tests.Game;

/// <summary>The screen before a level: what an entry takes, and every road through the screen.</summary>
public sealed class PreGameTests
{
    /// <summary>A level costs 1,000 coins here.</summary>
    [Theory]
    [InlineData(LorvaneGameType.Normal, 1, 1000, 0, true)]
    [InlineData(LorvaneGameType.Normal, 1, 999, 0, false)]
    [InlineData(LorvaneGameType.Normal, 1, 0, 1, true)]
    [InlineData(LorvaneGameType.SeasonalEvent, 3, 2000, 1, true)]
    [InlineData(LorvaneGameType.SeasonalEvent, 3, 2999, 0, false)]
    [InlineData(LorvaneGameType.SeasonalEvent, 3, 1999, 1, false)]
    [InlineData(LorvaneGameType.MokuBar, 1, 0, 0, true)]
    [InlineData(LorvaneGameType.ClubSeasonalEvent, 1, 9000, 1, false)]
    public void AnEntryTakesPlaysTicketsOrCoins(LorvaneGameType gameType, int bet, int coins, int tickets, bool isAffordable)
    {
        using var table = new DealtTable();
        // A bet of 3 makes the entry 3,000, and one ticket stands for 1,000 of that. So 2,000
        // coins and a ticket are enough, while 1,999 and a ticket are not.
        table.Game.entryCost = 1000;
        SetPurse(coins, tickets);
        var check = new LorvaneLevelEntryResourceCheck(Services.Of<ILorvaneApp>(), TimerSyncData.Inst, StoreInventory.Inst, new Bets(bet));
        // MokuBar lets a player in with nothing at all. The club's seasonal event refuses 9,000
        // coins and a ticket, so neither of them opens it.
        Assert.Equal(isAffordable, check.CanUserAffordToEnterLevel(gameType));
    }

    /// <summary>
    /// The roads run one after another on the same screen, each from the state the last one left. A
    /// pause or handler that is left over therefore shows up in the next check as well.
    /// </summary>
    [Fact]
    public void EveryRoadGivesTheBackButtonBack()
    {
        var back = new BackButton();
        using var table = new DealtTable(services =>
        {
            // Registered while the table is built, before the screen exists, so the screen's first
            // registration is counted too.
            services.AddService<IHardwareEventUtils>(back);
            services.AddService(Neutral.Of<ILorvaneDialogs>());
            services.AddService(Neutral.Of<IVexoHudButtonView>());
        });
        var screen = OpenScreen();

        // Opened and closed.
        screen.Show();
        table.StepUntil(() => screen.IsAlreadyIdle && back.Handlers == 1);
        screen.OnCloseButtonClick();
        table.StepUntil(() => screen.IsAlreadyExit && !screen.InTransitioning);
        AssertRests();

        // Closed while it opens, and opened while it closes.
        screen.Show();
        // Two steps of 0.05 seconds leave the screen in the middle of its opening, and the same
        // two further down leave it in the middle of its closing.
        table.Step(0.05f);
        table.Step(0.05f);
        screen.OnCloseButtonClick();
        table.Step(0.05f);
        table.Step(0.05f);
        screen.Show();
        table.StepUntil(() => screen.IsAlreadyIdle && !screen.InTransitioning);
        // The screen is open, so one handler is right. A second handler, or a pause that remains,
        // would mean that an interrupted transition had not been undone.
        Assert.Equal((0, 1), (back.Pauses, back.Handlers));

        // Refused for lack of coins: the screen stays and can be left.
        SetPurse(0, 0);
        // The second press comes without a step in between, so two refusals in a row must still
        // leave the back button in balance.
        screen.OnPlayButtonClick();
        screen.OnPlayButtonClick();
        // Nothing is expected to change, so there is no state to wait for, and a fixed number of
        // steps gives a wrong start time to show.
        for (var i = 0; i < 10; i++)
            table.Step();
        Assert.Equal((0, 1, true, 0), (back.Pauses, back.Handlers, screen.IsShowing(), GamesPlayed()));

        // Played.
        SetPurse(50_000, 0);
        screen.OnPlayButtonClick();
        table.StepUntil(() => table.Game is { isPlayingGame: true, dealing: false, IsStartingGame: false });
        table.Step();
        Assert.Equal((false, 1), (screen.IsShowing(), GamesPlayed()));
        AssertRests();
        table.AssertNoErrors();

        // This counter is the witness for a started game: it stays at 0 through the refusals and
        // is 1 after the accepted press.
        static int GamesPlayed() => CollectionSyncNamespace.Inst.GetOrCreateSyncData("journey_play25", true)!.Current;

        void AssertRests() => Assert.Equal((0, 0), (back.Pauses, back.Handlers));
    }

    [Fact]
    public void ANewOfferOutlastsTheOneThatLeaves()
    {
        using var table = new DealtTable();
        var screen = OpenScreen();
        screen.Show();
        table.StepUntil(() => screen.IsAlreadyIdle);
        screen.ShowAdsPreGameRewardVideoOffer("freeplay");
        // The hide and the next show follow without a step between them. What the hide still
        // finishes later must not take the second offer with it.
        screen.HideAdsPreGameRewardVideoOffer("test");
        screen.ShowAdsPreGameRewardVideoOffer("clubpoints");
        AssertOfferAfterFourSeconds("clubpoints");
        Assert.Equal("2x", screen.adsPreGameRewardVideoIconText!.Text);

        screen.OnAdsPreGameRewardVideoButtonClick();
        // Taking the offer must clear both the name in the configuration and the object on the
        // screen.
        AssertOfferAfterFourSeconds("none");

        void AssertOfferAfterFourSeconds(string offer)
        {
            // Forty steps of 0.1 seconds make the four seconds, in which a delayed hide has time
            // to act.
            for (var i = 0; i < 40; i++)
                table.Step(0.1f);
            Assert.Equal((offer, offer != "none"),
                (LorvaneGlobals.Inst!.adsCfg!.pregameRVConfig.adsPreGameOfferActive, screen.adsPreGameRewardVideoOffer!.ActiveSelf));
        }
    }

    [Fact]
    public void ANewBoosterIsCountedWhereverItShows()
    {
        using var table = new DealtTable();
        var screen = OpenScreen();
        screen.Show();
        table.StepUntil(() => screen.IsAlreadyIdle);
        var slot = screen.slot1PowerUpPrefab!;
        // The type is taken from the slot, so the test holds for whichever booster lies there. The
        // text "2" also requires that none was owned before, because the change is added to the
        // count.
        StoreInventory.Inst.ApplyBoosterDelta($"{slot.type}", 2, "test", false);
        Assert.Equal((true, "2"), (slot.counterBadgeGONew!.ActiveSelf, slot.counterTextNew!.Text));
    }

    /// <summary>
    /// Level 6 has no star, level 8 has both in their first form. At level 9 only speed has its
    /// lasting form, and at level 11 both have it.
    /// </summary>
    [Theory]
    [InlineData(6, "")]
    [InlineData(8, "first speed, first streak")]
    [InlineData(9, "speed, first streak")]
    [InlineData(11, "speed, streak")]
    public void OnTheIntroIslandTheStarsComeOneByOne(int level, string sockets)
    {
        using var table = new DealtTable();
        var screen = OpenScreen();
        // The sockets get names of their own, and the names of the active ones are joined in this
        // order, which is the order the expected texts rely on.
        GameObject[] all =
        [
            screen.star_socket_speed_intro = new GameObject("first speed"), screen.star_socket_speed = new GameObject("speed"),
            screen.star_socket_streak_intro = new GameObject("first streak"), screen.star_socket_streak = new GameObject("streak"),
        ];
        var island = DispatchProxy.Create<IIslandInfo, Island>();
        ((Island)(object)island).Level = level;
        screen.SetPregameUIStatesForIntroIslands(island);
        Assert.Equal(sockets, string.Join(", ", all.Where(static socket => socket.ActiveSelf).Select(static socket => socket.Name)));
        Assert.False(screen.booster_one_grp!.ActiveSelf);
    }

    private static LorvanePreGame OpenScreen()
    {
        // The screen is then read from its static instance, which creating the prefab has to set.
        EngineObject.Instantiate(Resources.Load<GameObject>("pregame/screen"));
        return LorvanePreGame.Inst!;
    }

    private static void SetPurse(int coins, int tickets)
    {
        // Both calls take differences, so the present amount is subtracted from the one that is
        // wanted.
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(coins - PlayerData.GetPlayerData().GetCoins(), false, false, false);
        StoreInventory.Inst.ApplyEntryTicketDelta(tickets - StoreInventory.Inst.entryTicketCount.Data, "test", false);
    }

    /// <summary>Only its current level is asked for.</summary>
    public class Island : DispatchProxy
    {
        public int Level { get; set; }

        /// <summary>
        /// The level is returned whatever member is called, so a member that returns a string or a
        /// bool would fail in the proxy's cast.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) => Level;
    }

    /// <summary>
    /// Both numbers are balances and not totals. A road that gives back everything it took ends at
    /// zero, and giving back too much would show as a negative number.
    /// </summary>
    private sealed class BackButton : IHardwareEventUtils
    {
        public int Pauses { get; private set; }

        /// <summary>Those of the screen.</summary>
        public int Handlers { get; private set; }

        /// <summary>
        /// Handlers under another context add 0, so those of the table don't disturb the count.
        /// </summary>
        public void RegisterBackButtonEvent(string context, VexoApplication.HardwareBackPressedHandler callback) =>
            Handlers += context == nameof(LorvanePreGame) ? 1 : 0;

        public void UnregisterBackButtonEvent(string context, VexoApplication.HardwareBackPressedHandler callback) =>
            Handlers -= context == nameof(LorvanePreGame) ? 1 : 0;

        public void PauseBackButton() => Pauses++;

        public void PauseBackButton(string context) => Pauses++;

        public void ResumeBackButton() => Pauses--;

        public void ResumeBackButton(string context) => Pauses--;
    }

    /// <summary>
    /// One object is both the service and the bet it hands out, so the same multiplier applies to
    /// each game type. The other members give neutral answers, since only the multiplier matters to
    /// the entry check.
    /// </summary>
    private sealed class Bets(int multiplier) : IBetUpService, IBetUpBase
    {
        public IBetUpBase? GetBetUpByGameType(LorvaneGameType gameType) => this;

        public IBetUpBase GetBetUpForStreakBonus() => this;

        public IBetUpBase GetBetUpForTotemBonus() => this;

        public IBetUpV1Service? GetBetUpV1() => null;

        public IBetUpV2Service? GetBetUpV2() => null;

        public bool CanShowBetup() => false;

        public int GetCurMultiplier() => multiplier;

        public IBetupEvent? GetCurEventFromCalendar() => null;

        public IBetupEvent? GetSoonEventFromCalendar(IPredictableFeatureLeeway? leeway) => null;

        public MultiplierTier[] GetMultiplierTiers(string multiplierTierId) => [];

        public void SetSeletedMultiplierTier(int tier)
        {
        }

        public BetupTheme GetTheme(IBetupEvent? betupEvent) => BetupTheme.Default;

        public void OptInCurEvent()
        {
        }

        public void TriggerBetupDips()
        {
        }

        public string? GetBetupMultiplierForAnalytics() => null;
    }
}
