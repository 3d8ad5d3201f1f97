public enum KangarooCardState
{
    IDLE_NO_PROGRESS = 0,
    IDLE_STOCK_PROGRESS = 1,
    IDLE_STREAK_PROGRESS = 2,

    /// <summary>Charged, but no card lies there that it could punch.</summary>
    READY_DISABLED = 3,
    READY_ENABLED = 4,
}

public enum KangarooCharacterStateChange
{
    NONE = 0,
    HIDE = 1,
    PUNCH = 2,
}

public interface IKangarooCardUndoStep
{
    int Progress { get; }

    KangarooCardState State { get; }
}

/// <summary>How the charge stood before a move.</summary>
public sealed record KangarooCardUndoStep(int Progress, KangarooCardState State) : IKangarooCardUndoStep;
