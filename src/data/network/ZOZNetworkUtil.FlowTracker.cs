public sealed partial class ZOZNetworkUtil
{
    /// <summary>Hears how far a sync has come.</summary>
    public interface IGAENetworkUtilFlowTracker
    {
        void BeginSyncFlowTracker();

        void SucceedSyncFlowTracker();

        /// <summary>
        /// FailSync calls this when syncFailed is not yet set, so further failures of the same run
        /// go unreported.
        /// </summary>
        void FailSyncFlowTracker(string? msg);

        void BeginPlayerDataSyncFlowTracker();

        /// <summary>
        /// Comes also for an INVALID_ACCESS_TOKEN that leads to another round, so
        /// FailSyncFlowTracker need not follow. After Dispose even SUCCESS is passed here.
        /// </summary>
        void FailPlayerDataSyncFlowTracker(PlayerNetwork.Result result);

        void LogSuccessPlayerDataSyncFlowTracker();

        /// <summary>To be yielded by the league's sync.</summary>
        RunAfterCurrentCoroutine BeginLeaderboardSync();

        void BeginLeaderboardSyncFlowTracker();

        /// <summary>
        /// The message is null if the league's answer has no error but arrives after Dispose.
        /// </summary>
        void FailLeaderboardSyncFlowTracker(string? msg);

        void SucceedLeaderboardSyncFlowTracker();

        void BeginClubSyncFlowTracker();

        void SucceedClubSyncFlowTracker();

        /// <summary>
        /// NOT_FOUND comes here too, though HOKU doesn't log it. The error is null if an answer
        /// without one arrives after Dispose.
        /// </summary>
        void FailClubSyncFlowTracker(ClubsOperationError? clubError);

        void BeginSyncDataFlowTracker();

        void SucceedSyncDataFlowTracker();

        void FailSyncDataFlowTracker(string? msg);
    }

    /// <summary>
    /// Ignores each step, so that the sync can report its progress without asking whether anyone
    /// listens.
    /// </summary>
    private sealed class ZOZNetworkUtilNullFlowTracker : IGAENetworkUtilFlowTracker
    {
        private static readonly Action<Exception?> Ignore = static _ => { };

        public void BeginSyncFlowTracker()
        {
        }

        public void SucceedSyncFlowTracker()
        {
        }

        public void FailSyncFlowTracker(string? msg)
        {
        }

        public void BeginPlayerDataSyncFlowTracker()
        {
        }

        public void FailPlayerDataSyncFlowTracker(PlayerNetwork.Result result)
        {
        }

        public void LogSuccessPlayerDataSyncFlowTracker()
        {
        }

        /// <summary>
        /// SyncLeague yields the result, so there must be an object even here. Its callback ignores
        /// how that coroutine ends, with an exception or without.
        /// </summary>
        public RunAfterCurrentCoroutine BeginLeaderboardSync() => new(Ignore);

        public void BeginLeaderboardSyncFlowTracker()
        {
        }

        public void FailLeaderboardSyncFlowTracker(string? msg)
        {
        }

        public void SucceedLeaderboardSyncFlowTracker()
        {
        }

        public void BeginClubSyncFlowTracker()
        {
        }

        public void SucceedClubSyncFlowTracker()
        {
        }

        public void FailClubSyncFlowTracker(ClubsOperationError? clubError)
        {
        }

        public void BeginSyncDataFlowTracker()
        {
        }

        public void SucceedSyncDataFlowTracker()
        {
        }

        public void FailSyncDataFlowTracker(string? msg)
        {
        }
    }
}
