/*
 * Runs the real FlowManager with steps that write a word to a log, and compares the order of the
 * words. The words in a case say what is due; they are held in one Situation that all these steps
 * share, and some also go into the flow's configuration as flags. The steps decide little
 * themselves, so a word that is missing from the log shows that the flow passed its step over.
 * Tests of a new rule in the flow need a row here, and a new step needs a class that logs.
 */
using System.Collections;
using HomeScreenFlow;
using HomeScreenFlow.Steps;
using Tests.Framework;
using Tutorial = HomeScreenFlow.Steps.NewOnboardingIslandShowFtue.IslandTutorialType;

namespace Tests.Home;

/// <summary>Each case is what is due on the map, and what the player then meets in turn. "map" is the moment at which the map is his.</summary>
public class HomeFlowTests
{
    /// <summary>
    /// These two come in every row, and nothing but the stars goes before them.
    /// </summary>
    private const string Always = "win-rate referral";

    [Theory]
    [InlineData("", $"{Always} messages map push")]
    [InlineData("stars after-level check1 check2 tap", $"stars {Always} messages level-offer bonus map-offer map tap push")]
    [InlineData("after-level check2", $"{Always} messages level-offer map push")]
    [InlineData("check1", $"{Always} messages bonus map push")]
    [InlineData("unlock tutorial streak check1 check2", $"{Always} unlock streak gone messages bonus map-offer map push")]
    [InlineData("sanctuary after-level check1 check2 tap", $"{Always} unlock messages map")]
    [InlineData("tutorial streak check1 check2 tap", $"{Always} messages map tap push")]
    [InlineData("piggy-bank streak check1 check2", $"{Always} streak gone messages bonus map-offer map push")]
    [InlineData("streak check1 check2", $"{Always} streak gone messages bonus map-offer map push")]
    [InlineData("hud-tutorial after-level check1 check2 tap", $"{Always} messages map")]
    [InlineData("intro-island after-level check1 check2 tap", $"{Always} messages map tap push")]
    [InlineData("covered check1 check2", $"{Always} uncovered messages bonus map-offer map push")]
    // What goes wrong costs its own step and nothing else.
    [InlineData("streak no-dialog", $"{Always} streak messages map push")]
    [InlineData("unlock broken check1 check2 tap", $"{Always} unlock messages bonus map-offer map tap push")]
    public void Everything_has_its_turn(string due, string expected)
    {
        using var game = new GameHost(static factory => new StandInFactory(factory).RegisterMissing());
        var log = new List<string>();
        var now = new Situation([.. due.Split(' ')], log);
        // The steps created without the Situation log nothing, so they have to let the flow pass
        // in every row.
        var flow = new FlowManager(new Unlock(now), new Streak(now), new Island(now), new FeatureFtues(), new LevelOffer(now), new MiscSyncSteps(),
            new Bonus(now), new MapOffer(now), new Push(now), new Messages(now), new HudTutorial(now), new Stars(now), new WinRate(now), new Referral(now),
            new TreasureIntroduction(Neutral.Of<IZuvIslandControllerService>()), new FeatureTips(Neutral.Of<IFtueDataMgr>()), new NewDay(null!));
        // IsCovered is handed over as a method and asked again while the flow runs; the values
        // from Has are fixed when the configuration is built.
        var run = UpdateMgr.Inst.StartSequence(flow.DoFlow(new FlowConfig.Builder()
            .GameObjectController(new GameObject())
            .IsCovered(now.IsCovered)
            .InvokeOnIdle(() => log.Add("map"))
            .TryClickLevelNode(() => now.Add("tap"))
            .ShouldDoStarRewardAnim(now.Has("stars"))
            .ShouldTriggerAfterLevelDips(now.Has("after-level"))
            .ShouldShowMainDipsCheck1(now.Has("check1"))
            .ShouldShowMainDipsCheck2(now.Has("check2"))
            .Build()));
        game.Step(30);

        // Checked before the words, because a flow that hangs after its last step would have the
        // right log too.
        Assert.True(run.IsDone);
        Assert.Equal(expected, string.Join(' ', log));
    }

    /// <summary>
    /// Due can change during a run: IsCovered takes "covered" out once the player is back.
    /// </summary>
    private sealed record Situation(HashSet<string> Due, List<string> Log)
    {
        private int framesElsewhere = 5;

        public bool Has(string what) => Due.Contains(what);

        /// <summary>The player looks at another screen for a while.</summary>
        public bool IsCovered()
        {
            // The count is compared before it is lowered, so five questions are answered with
            // true. The sixth finds 0, logs "uncovered" and answers false, as do all later ones,
            // which stop at the missing word.
            if (!Has("covered") || framesElsewhere-- > 0)
                return Has("covered");
            Due.Remove("covered");
            Log.Add("uncovered");
            return false;
        }

        /// <summary>Notes what happens only if it is due.</summary>
        public void Add(string what)
        {
            // The flow may try the tap in any row, but it is noted just where it is due. In the
            // sanctuary row it is due and still missing, so there the flow didn't try.
            if (Has(what))
                Log.Add(what);
        }

        /// <summary>Takes its time, within a routine of its own.</summary>
        public IEnumerator Show(string what)
        {
            // The word is logged when the flow runs the routine, not when it receives it, so a
            // step that is fetched but not run leaves no trace.
            Log.Add(what);
            yield return Wait();
        }

        private IEnumerator Wait()
        {
            yield return 0.2f;
            // Thrown from the inner routine after the wait, so the failure has to come up through
            // two levels before the flow can go on with the next step.
            if (Has("broken"))
                throw new InvalidOperationException();
        }
    }

    private sealed class Unlock(Situation now) : FeatureUnlockMoment
    {
        public override bool ShouldDoStep() => GetFtueType() != FtueType.NONE;

        public override IEnumerator DoStep(Action? setGameState, Action? setGameStateToIdle) => now.Show("unlock");

        /// <summary>
        /// The sanctuary ends the evening early: after it come messages and the map, with no offer,
        /// tap or push. Clubs let everything else follow.
        /// </summary>
        protected override FtueType GetFtueType() =>
            now.Has("sanctuary") ? FtueType.FTUE_ANIMAL_SANCTUARY : now.Has("unlock") ? FtueType.FTUE_CLUBS : FtueType.NONE;
    }

    private sealed class Streak(Situation now) : LoginStreak
    {
        public override bool ShouldDoStep() => now.Has("streak");

        public override bool IsDialogThere() => !now.Has("no-dialog");

        public override IEnumerator DoStep(DIPSTriggerType triggerTypeAfterLoginStreak, Action? afterLoginStreakHide)
        {
            // The step is over while the dialog is still up; the flow learns from the callback
            // half a second later that it has gone. "gone" before "messages" in the rows shows
            // that it waits for that. Without a dialog no callback comes, and the flow must not
            // wait for one.
            yield return now.Show("streak");
            if (IsDialogThere())
                UpdateMgr.Inst.StartSequence(Leave(afterLoginStreakHide!));
        }

        private IEnumerator Leave(Action tell)
        {
            yield return 0.5f;
            // Logged before the callback, which may let the next step write its word at once.
            now.Log.Add("gone");
            tell();
        }
    }

    private sealed class Island(Situation now) : NewOnboardingIslandShowFtue
    {
        /// <summary>
        /// This holds back the offers and the bonus, but the tap and the push still come.
        /// </summary>
        public override bool ShouldBlockDipsForNewOnboardingIntroIsland() => now.Has("intro-island");

        public override bool TryTriggerNewOnboardingIslandFtue(bool hasPlayerLandedOnMap, bool didExitFromPregame, bool landedOnMapAfterLevel,
            bool isShowFromLeavingClub, out Tutorial islandTutorialType)
        {
            // INBOX keeps the streak and the offers away, PIGGYBANK lets them through. With
            // "unlock" due as well, the streak and the offers come in spite of the tutorial.
            islandTutorialType = now.Has("tutorial") ? Tutorial.INBOX : now.Has("piggy-bank") ? Tutorial.PIGGYBANK : Tutorial.NONE;
            return islandTutorialType != Tutorial.NONE;
        }
    }

    private sealed class LevelOffer(Situation now) : AfterLevelDips
    {
        /// <summary>
        /// It logs whenever it is called, so the flags alone decide: "after-level check2" brings
        /// this offer without the one for the map, and "check1" brings just the bonus.
        /// </summary>
        public override IEnumerator DoStep(DIPSTriggerType triggerType, Action? dipsNotCanceled) => now.Show("level-offer");
    }

    private sealed class MapOffer(Situation now) : MapLoadedDips
    {
        public override IEnumerator DoStep(DIPSTriggerType triggerType, Action? dipsNotCanceled) => now.Show("map-offer");
    }

    private sealed class Bonus(Situation now) : DailyBonusMessage
    {
        public override void DoStep() => now.Log.Add("bonus");
    }

    private sealed class Push(Situation now) : PushNotifOptInDialog
    {
        public override void DoStep() => now.Log.Add("push");
    }

    private sealed class Messages(Situation now) : NonInterruptingSteps(new(), new(), new(), new(), new([]), null!)
    {
        /// <summary>
        /// Replaces the whole step, so the empty parts given to the base class have no messages to
        /// show.
        /// </summary>
        public override IEnumerator DoStep(FlowConfig config) => now.Show("messages");
    }

    private sealed class HudTutorial(Situation now) : InterruptingSteps
    {
        /// <summary>
        /// True means that a tutorial has taken the screen: the map is still reported, but offers,
        /// tap and push are left out.
        /// </summary>
        public override bool DoStep() => now.Has("hud-tutorial");
    }

    private sealed class Stars(Situation now) : StarRewardAnimation
    {
        public override IEnumerator DoStep() => now.Show("stars");
    }

    private sealed class WinRate(Situation now) : PredeterminedGameFlow(Neutral.Of<IPredeterminedGameWinRateController>())
    {
        public override void CheckAndResetFirstUserSessionWinRateStates() => now.Log.Add("win-rate");
    }

    private sealed class Referral(Situation now) : UpdateFriendReferralSelfData(Neutral.Of<IFriendReferralManager>())
    {
        public override void UpdateSelfData() => now.Log.Add("referral");
    }
}
