/*
 * Starts a side sequence that waits in turn for the barrier, the live-ops flags, the player's
 * first load and the first flag sync, and then evaluates all segment types. Until does the waiting
 * and logs each condition once it holds, so the last log line shows where a start is held up. An
 * exception in the sequence is passed to CheckError.
 */
using System.Collections;

/// <summary>Has the player's segments evaluated once the configuration and the player's data allow it; the start-up goes on meanwhile.</summary>
public sealed class LifeCycleSegmentStartupStep : InstantStep
{
    private const float CheckInterval = 1;

    protected override void Run() =>
        Locator.Inst.GetRequiredService<IUpdateMgrService>().StartSequence(IntialEvaluation()).onStoppedWithExceptionInfo += CheckError;

    private static IEnumerator IntialEvaluation()
    {
        var barrier = Locator.Inst.GetRequiredService<IBarrierService>();
        yield return Until(() => barrier.AfterBarrier, "AfterBarrier");
        yield return Until(static () => SegmentDB.liveOpsSet, "SegmentDB.liveOpsSet");
        // Read only after the wait for liveOpsSet. With the flag off, the two waits below are
        // skipped as well.
        if (!SegmentDB.evaluateAllSegmentTypesOnStartup)
        {
            Write("Not calling SegmentDB.Inst.EvaluateAllSegmentTypes(), LiveOps flag off");
            Write("Ended");
            yield break;
        }
        yield return Until(static () => PlayerNetwork.Inst.initialLoadHasOccurred, "PlayerNetwork.Inst.initialLoadHasOccurred");
        yield return Until(static () => FlagInventory.Inst.FirstSyncComplete, "FlagInventory.Inst.FirstSyncComplete");
        SegmentDB.Inst?.EvaluateAllSegmentTypes();
        Write("Ended");
    }

    private static IEnumerator Until(Func<bool> condition, string name)
    {
        // A condition that holds already costs no pause; one that never holds is asked again
        // without limit.
        while (!condition())
            yield return CheckInterval;
        Write($"Post {name}");
    }

    private static void CheckError(Exception? exception)
    {
        // Neither a normal end, which gives null, nor the shutdown of the update manager is an
        // error.
        if (exception is not (null or UpdateManagerShutdownException))
            Log.Error($"LifeCycleSegmentStartupStep: Error with coroutine IntialEvaluation:  {exception}");
    }

    private static void Write(string message) => Log.Info($"LifeCycleSegmentStartupStep.IntialEvaluation {message}");
}
