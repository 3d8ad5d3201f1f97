/*
 * Checks that quest progress waiting for the server is neither sent twice nor carried over to
 * another quest, and that the last known quest can be read back from stored preferences.
 */
namespace Tests.Clubs;

public sealed class ClubQuestTests : IDisposable
{
    private readonly ClubHost host = new();
    private readonly CQV2PendingProgressService pending = new(new OwnPrefsService());

    public void Dispose() => host.Dispose();

    /// <summary>Three games were added while the server knew of four.</summary>
    [Theory]
    [InlineData(4, 3)]
    [InlineData(6, 1)]
    [InlineData(7, 0)]
    [InlineData(2, 0)]
    [InlineData(20, 0)]
    public void WhatTheServerHasCountedIsNotSentAgain(int known, int left)
    {
        pending.Add(Quest("first", 4), 1);
        pending.Add(Quest("first", 4), 2);
        // Adding began at a server count of 4, so a count of 6 covers two of the three games and
        // leaves 1. From 7 on nothing is left, nor at 2, which lies below the start.
        pending.Sync(Quest("first", known));
        Assert.Equal(left, pending.Get("first"));
    }

    [Fact]
    public void AnotherQuestBeginsAnew()
    {
        pending.Add(Quest("first", 0), 5);
        // Adding to another quest drops the 5 that waited for the first.
        pending.Add(Quest("second", 0), 1);
        Assert.Equal((0, 1), (pending.Get("first"), pending.Get("second")));
    }

    [Fact]
    public void TheQuestIsKnownAfterARestart()
    {
        CQV2QuestModelCache.Load().CacheQuestModel(GoalSlotKeys.CLUBS, Quest("first", 4));
        CQV2QuestModelCache.Load().CacheMaxedClubQuestClubMembersModel(new() { questId = "first", maxedClubMemberIds = ["ann"] });
        GamePrefs.Inst.FlushAll();
        GamePrefs.Inst.UrgentlyPerformAnyPendingFlushes();

        CQV2QuestModelCache? read = null;
        // A new GamePrefs has to find the quest in what was flushed, not in the cache objects used
        // above.
        GamePrefs.CreateDefault().Load(ref read);
        Assert.Equal(("first", 4, 100), (read!.data[GoalSlotKeys.CLUBS].questInstanceId, read.data[GoalSlotKeys.CLUBS].playerContribution, read.data[GoalSlotKeys.CLUBS].targetProgress));
        Assert.Equal(["ann"], read._currentMaxedClubQuestMembers!.maxedClubMemberIds);
    }

    private static CQV2QuestDisplayModel Quest(string id, int contribution) =>
        new() { questInstanceId = id, playerContribution = contribution, playerMax = 20, currentProgress = 30, targetProgress = 100 };
}
