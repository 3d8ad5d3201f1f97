/// <summary>Stops the game's time while anybody wants it to stand.</summary>
public sealed class PauseManager : Component
{
    private static PauseManager? mInst;

    /// <summary>
    /// Kept apart from Clock.Scale, which is 0 during a pause, so that the last Unpause knows what
    /// to go back to.
    /// </summary>
    private float mUnpausedTimeScale = 1;
    private int mPauseCount;

    public static PauseManager Inst => mInst.Exists() ? mInst : new GameObject(nameof(PauseManager)).AddComponent<PauseManager>();

    public static bool InstExists => mInst.Exists();

    public float UnpausedTimeScale => mUnpausedTimeScale;

    /// <summary>The answer ends this pause when it is disposed.</summary>
    public PauseGuard Pause()
    {
        // Only the first pause stops the clock. After two calls the count is 2, and one Unpause
        // leaves 1, so time still stands.
        if (++mPauseCount == 1)
            Clock.Scale = 0;
        return new PauseGuard();
    }

    public void Unpause()
    {
        // An extra call leaves the count at 0; below zero, the next Pause would not reach 1.
        if (mPauseCount == 0)
            Log.Error("pause count mismatch");
        else if (--mPauseCount == 0)
            Clock.Scale = mUnpausedTimeScale;
    }

    public bool IsPaused() => mPauseCount > 0;

    public void SetUnpausedTimeScale(float scale)
    {
        mUnpausedTimeScale = scale;
        if (!IsPaused())
            Clock.Scale = scale;
    }

    protected override void OnCreated()
    {
        if (mInst.Exists())
            Destroy(GameObject);
        else
            mInst = this;
    }

    protected override void OnDestroyed()
    {
        // A duplicate that OnCreated turned away must not reset the clock of the manager in use.
        if (mInst != this)
            return;
        mInst = null;
        Clock.Scale = 1;
    }

    public sealed class PauseGuard : IDisposable
    {
        private bool isOver;

        public void Dispose()
        {
            // One guard ends one pause, however often it is disposed.
            if (isOver)
                return;
            isOver = true;
            Inst.Unpause();
        }
    }
}
