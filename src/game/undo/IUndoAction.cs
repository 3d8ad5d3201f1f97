/// <summary>Takes the newest move back.</summary>
public interface IUndoAction
{
    void ResetUndoing();

    void ResetUsed();

    void Execute();

    bool IsUndoing { get; }

    bool DidUse { get; }

    event Action<UndoInfo> onUndoFlicked;

    /// <summary>When the last undo ran, in seconds of the game's time.</summary>
    float LastFlickTime { get; }
}
