/*
 * Checks how daily quests are drawn, paid and made harder, on a DataHost that can be killed and
 * restarted. The constructor puts a small catalogue into LorvaneGlobals, Offer draws a quest from
 * it into the default slot, and Claim moves the slot on and collects. The test of the animals'
 * rewards reads the game's own table instead.
 */
using Tests.Data;

namespace Tests.Events;

/// <summary>The day's quests, over a real backend.</summary>
public sealed class QuestTests : IDisposable
{
    private const int Coins = 300;

    private readonly DataHost host = new();
    /// <summary>
    /// Three kinds in five difficulties, and each goal pays the same 300 coins. Whichever quest is
    /// drawn, the tests know what it must bring.
    /// </summary>
    private readonly GoalDataDB catalogue = new()
    {
        winGamesGoals = [.. Kind<GoalWinGamesData>("win")],
        playGamesGoals = [.. Kind<GoalPlayGamesData>("play")],
        winStreakGoals = [.. Kind<GoalWinStreakData>("streak")],
        rewardsArray = [new() { id = "coins", coins = Coins, coinPercent = 1 }],
    };

    public QuestTests()
    {
        var owner = new GameObject();
        // The object is switched off before the component is added, so that LorvaneGlobals does
        // not wake before it has its catalogue.
        owner.SetActive(false);
        LorvaneGlobals.Inst = owner.AddComponent<LorvaneGlobals>();
        LorvaneGlobals.Inst.goalDb = catalogue;
    }

    /// <summary>
    /// This and the two properties below look up the current instance at each use. A value kept in
    /// a field would belong to the old program after KillAndRestart.
    /// </summary>
    private static GoalSyncNamespace Quests => GoalSyncNamespace.Inst;

    private static GoalSlotSyncData Slot => Quests.GetSlotData(GoalSlotKeys.DEFAULT)!;

    private static long Purse => PlayerData.GetPlayerData().GetCoins();

    /// <summary>However soon after the press the program dies, the reward is there once in the end, and the next quest too.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(2, true)]
    [InlineData(4, false)]
    [InlineData(4, true)]
    public void A_reward_is_paid_once_whenever_the_program_dies(int frames, bool isWritten)
    {
        Offer();
        var quest = Slot.CurrentGoalId!;
        // The target is 5, so this one step completes the quest. The restart after it shows that
        // completion alone is already kept.
        Quests.GetGoalForId(quest)!.AddProgress(5, true, false);
        host.Settle();
        var before = Purse;
        host.KillAndRestart();
        Assert.True(Quests.GetGoalForId(quest)!.IsComplete());

        Claim();
        host.Step(frames);
        if (isWritten)
            GamePrefs.Inst.UrgentlyPerformAnyPendingFlushes();
        host.KillAndRestart();
        var isPaid = Quests.GetGoalForId(quest)!.isRewarded.Data;
        // Both outcomes are allowed, but no mixture: either 300 coins are there and the slot has
        // moved on, or the purse is unchanged and the quest still waits in the slot.
        Assert.Equal((before + (isPaid ? Coins : 0), !isPaid), (Purse, Slot.CurrentGoalId == quest));
        if (!isPaid)
            Claim();
        // By now the quest has been paid, so this further claim must add nothing: the purse ends
        // at 300 more, not 600.
        QuestSyncController.CollectRewardForId(quest, true, null);
        host.Settle();
        host.KillAndRestart();
        Assert.Equal((before + Coins, 1, 1), (Purse, Slot.dailyGoalsCompleted.Data, Quests.GetGoalForId(quest)!.numTimesCompleted.Data));
        Assert.NotEqual(quest, Slot.CurrentGoalId);
    }

    /// <summary>It was drawn before the game learned of another reward.</summary>
    [Fact]
    public void A_quest_that_no_longer_gives_what_was_drawn_pays_what_it_gives()
    {
        Offer();
        // The drawn type now disagrees with the catalogue, which gives coins. The claim has to
        // follow the catalogue.
        Slot.CurrentGoal!.rewardType.Data = (int)GoalRewardData.RewardType.MORE_TIME;
        var before = Purse;
        Claim();
        Assert.Equal(before + Coins, Purse);
    }

    /// <summary>From the second time on it costs more than the quest pays.</summary>
    [Fact]
    public void Another_name_is_asked_for_only_while_it_is_free()
    {
        // The number of earlier changes picks the entry: at 0 the name is free, at 1 it costs
        // 1000.
        LorvaneGlobals.Inst!.nameChangeCfg = new() { nameChangeCosts = [new(), new() { cost = 1000 }] };
        var quest = new GoalChangeNameData();
        Assert.True(quest.ActivationCriteriaMet());
        PlayerData.GetPlayerData().nameChangeCount++;
        Assert.False(quest.ActivationCriteriaMet());
    }

    [Fact]
    public void Success_makes_the_next_quests_harder_and_failures_easier()
    {
        Offer();
        List<int> difficulties = [];
        // With the offered quest this makes five in the day. Difficulty climbs with each success
        // but stops at 3, though the catalogue goes up to 5, and the sixth quest is refused.
        for (var i = 0; i < 4; i++)
        {
            difficulties.Add(Slot.CurrentGoal!.GetGoalData()!.difficulty);
            Quests.TriggerNewQuestInSlot(GoalSlotKeys.DEFAULT, true);
        }
        Assert.Equal([1, 2, 3, 3], difficulties);
        Assert.True(Quests.TriggerNewQuestInSlot(GoalSlotKeys.DEFAULT, true) is false);
        Assert.Null(Slot.CurrentGoalId);

        var kind = Quests.GetOrCreateTypeData(typeof(GoalWinGamesData));
        Slot.DoDailyReset();
        var level = kind.BaseDifficultyLevel;
        // One failure is only counted. The second lowers the level by one and sets the count back
        // to 0.
        kind.OnQuestFail(Slot);
        Assert.Equal(level, kind.BaseDifficultyLevel);
        kind.OnQuestFail(Slot);
        Assert.Equal((level - 1, 0), (kind.BaseDifficultyLevel, kind.failCount.Data));
    }

    /// <summary>Which of a group pays is decided anew at the claim, by the sanctuary's state then.</summary>
    [Fact]
    public void Animals_get_what_their_quest_has_shown()
    {
        GameContent.Open();
        // Single throws if two rewards of one id differ in an amount, so the sanctuary's choice
        // among them cannot change what was shown.
        foreach (var group in Resources.Load<GoalDataDB>("tables/goalDb").animalRewardsArray.GroupBy(static reward => reward.id))
            Assert.True(group.DistinctBy(static reward => (reward.crates, reward.kibbles, reward.paws)).Single() is { crates: > 0, kibbles: > 0, paws: > 0 });
    }

    public void Dispose()
    {
        LorvaneGlobals.Inst = null;
        host.Dispose();
    }

    /// <summary>
    /// Kind("win") gives win1 to win5, with the number as difficulty.
    /// </summary>
    private static IEnumerable<T> Kind<T>(string name) where T : GoalTimedData, new() => Enumerable.Range(1, 5).Select(difficulty => new T
    {
        id = name + difficulty, target = 5, difficulty = difficulty, slotId = GoalSlotKeys.DEFAULT, rewardId = "coins", maxCompletions = -1, timeLimitHours = 24,
    });

    private void Offer()
    {
        Assert.NotNull(Quests.CreateGoalSyncData(catalogue.GetGoalForSlot(null, Slot, null), Slot, true));
        // Creating a quest does not put it into the slot. The newest one stands last in Goals and
        // is made current here.
        Slot.CurrentGoalId = Quests.Goals.Last().Id;
    }

    /// <summary>As the panel does it.</summary>
    private static void Claim()
    {
        // The id must be kept first, because the slot names the next quest, or none, after the
        // trigger.
        var quest = Slot.CurrentGoalId;
        Quests.TriggerNewQuestInSlot(GoalSlotKeys.DEFAULT, true);
        QuestSyncController.CollectRewardForId(quest, true, null);
    }
}
