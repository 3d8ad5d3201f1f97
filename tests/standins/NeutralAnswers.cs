/*
 * Maps "Type.Member" to a fixed answer, which NeutralMethod prefers to the neutral value it would
 * work out. Properties stand without "get_", because the lookup strips it from the method's name.
 */
namespace Tests;

/// <summary>What stand-ins answer where false, zero or nothing would mislead the game.</summary>
internal static class NeutralAnswers
{
    /// <summary>
    /// Each value must have the member's exact return type, 15f and not 15, because the proxy
    /// unboxes it.
    /// </summary>
    public static IReadOnlyDictionary<string, object> All { get; } = new Dictionary<string, object>
    {
        ["IBarrierService.AfterBarrier"] = true,
        ["IGameStateMachine.GetState"] = GameStateMachine.State.Island,
        ["ILiveOpsSystem.FirstTimeout"] = 15f,
        ["ILiveOpsSystem.IsInitialized"] = true,
        ["ILorvaneApp.GetCurrentLevelId"] = -1,
        ["INetworkStatusDetector.CurrentStatus"] = NetworkStatus.Online,
        ["IOvmarkEventPiiStripper.IsTimeToUnhook"] = true,
        ["IPrivacyFlowStatus.IsPastPrivacyFlow"] = true,
        ["IUndoAction.LastFlickTime"] = float.MinValue,
    };
}
