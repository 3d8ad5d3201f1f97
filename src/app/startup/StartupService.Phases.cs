public partial class StartupService
{
    public interface IPhase
    {
        event Action Completed;

        event Action<Exception> Failed;

        bool IsCompleted { get; }

        bool HasError { get; }

        Exception? Error { get; }
    }

    public sealed class PhasesImpl
    {
        internal PhasesImpl(Phase blackScreen, Phase lorvaneScene) => (BlackScreen, LorvaneScene) = (blackScreen, lorvaneScene);

        public Phase BlackScreen { get; }

        public Phase LorvaneScene { get; }
    }

    public sealed class Phase(Startup startup, IUpdateMgrService updateMgr) : IPhase
    {
        private Startup? startup = startup;
        private IUpdateMgrService? updateMgr = updateMgr;
        private Action? completed;
        private Action<Exception>? failed;

        public event Action Completed
        {
            add
            {
                if (IsCompleted)
                    value();
                else
                    completed += value;
            }
            remove => completed -= value;
        }

        public event Action<Exception> Failed
        {
            add
            {
                if (Error != null)
                    value(Error);
                else
                    failed += value;
            }
            remove => failed -= value;
        }

        public bool IsCompleted { get; private set; }

        public bool HasError => Error != null;

        public Exception? Error { get; private set; }

        public bool AreAllStepsCompleted => startup is not { AreAllStepsCompleted: false };

        public CoroutineHandle RunPhase(IStartupServiceBridge bridge)
        {
            // Behind the steps themselves, so that the next one begins in the frame in which the last one ends.
            var handle = updateMgr!.StartSequence(startup!.RunStartup(bridge), SequenceType.LateUpdate);
            handle.onStoppedWithExceptionInfo += Conclude;
            return handle;
        }

        internal void ClearAllReferencedObjects()
        {
            startup = null;
            updateMgr = null;
        }

        private void Conclude(Exception? exception)
        {
            if (exception == null)
            {
                IsCompleted = true;
                completed?.Invoke();
            }
            else
            {
                Error = exception;
                failed?.Invoke(exception);
            }
        }
    }
}
